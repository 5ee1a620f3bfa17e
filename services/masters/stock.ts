import { type StockUnit } from '@/core/store/app';
import { type CommonMastersResponse, type ServiceResult } from '@/services/serviceResult';
import { get, query } from '@/services/shapes/requests';
import { quietIfAny, wholeBody } from '@/services/shapes/zepShapes';
import { scope } from './scope';

export type VehicleStockColor = {
  colorCode: string;
  colorName: string;
  count?: number;
  availableUnits?: number;
  inTransitUnits?: number;
  vehicleStock?: StockUnit[];
};

export type VehicleStockVariant = {
  modelCode: string;
  modelName: string;
  variantCode: string;
  variantName: string;
  /** Units of the variant */
  count?: number;
  colors?: VehicleStockColor[];
};

export type VehicleFilter = {
  modelCode?: string;
  variantCode?: string;
  colorCode?: string;
};

const chosen = ({ modelCode, variantCode, colorCode }: VehicleFilter) => ({
  modelCode: modelCode || undefined,
  variantCode: variantCode || undefined,
  colorCode: colorCode || undefined,
});

export const fetchDmsList = quietIfAny(
  get(
    'COMMON_MASTERS',
    'FETCH_VEHICLES',
    ({ status = true, ...vehicle }: VehicleFilter & { status?: boolean }) => {
      const { lob, outletId } = scope();
      return query({ lob, dealerCode: outletId, status, ...chosen(vehicle) });
    },
  ),
  ({
    data,
  }: CommonMastersResponse<{ modelName: string; variants?: Omit<VehicleStockVariant, 'modelName'>[] }>) =>
    data?.variants?.map((variant): VehicleStockVariant => ({ ...variant, modelName: data.modelName })),
);

type StockCount = {
  variants?: VehicleStockVariant[];
  models?: ModelStock[];
};

export type ModelStock = {
  modelName: string;
  count: number;
};

const fetchStockCount = quietIfAny(
  get('COMMON_MASTERS', 'MVC_STOCK_COUNT', (vehicle: VehicleFilter) => {
    const { lob, outletId } = scope();
    return query({ lob, dealerCode: outletId, dealoraEnquiry: true, ...chosen(vehicle) });
  }),
  wholeBody<CommonMastersResponse<StockCount[]>>,
);

type StockResult = ServiceResult<VehicleStockVariant[], string | undefined> & { modelList?: ModelStock[] };

/** The outlet's stock by variant, with the totals of the models in `modelList`. */
export async function fetchStockListBasedOnMVCStockCount(vehicle: VehicleFilter = {}): Promise<StockResult> {
  const result = await fetchStockCount(vehicle);
  if (result.error) return result;
  const stock = result.data?.data?.[0];
  return { ...result, data: stock?.variants, modelList: stock?.models ?? [] };
}
