import {
  asCount,
  asListOf,
  asRecord,
  asTextOrBlank,
  mapped,
  orElse,
  orEmpty,
  type Read,
} from '@/core/values/readers';
import { type ServiceResult } from '@/services/serviceResult';
import { get, query } from '@/services/shapes/requests';
import { firstInData, inData, quietIfAny } from '@/services/shapes/zepShapes';
import { scope } from './scope';

const asStockColor = asRecord(
  { colorCode: asTextOrBlank, colorName: asTextOrBlank },
  {
    count: asCount,
    availableUnits: asCount,
    inTransitUnits: asCount,
    vehicleStock: asListOf(asRecord({ snp: asTextOrBlank, vin: asTextOrBlank })),
  },
);
const asStockVariant = asRecord(
  {
    modelCode: asTextOrBlank,
    modelName: asTextOrBlank,
    variantCode: asTextOrBlank,
    variantName: asTextOrBlank,
  },
  {
    /** Number of cars of this variant in stock */
    count: asCount,
    colors: asListOf(asStockColor),
  },
);

export type VehicleStockColor = Read<typeof asStockColor>;
export type VehicleStockVariant = Read<typeof asStockVariant>;

/** One model in stock, with all its variants. The variants don't repeat the model's name. */
const asModelStock = asRecord({ modelName: asTextOrBlank, variants: asListOf(asStockVariant) });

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
  mapped(inData(orEmpty(asModelStock)), ({ modelName, variants }) =>
    variants.map(variant => ({ ...variant, modelName })),
  ),
);

const asModelTotal = asRecord({ modelName: asTextOrBlank, count: orElse(asCount, 0) });
export type ModelStock = Read<typeof asModelTotal>;

const asStock = asRecord({ variants: asListOf(asStockVariant), models: asListOf(asModelTotal) });
const firstStock = firstInData(asStock);

const fetchStockCount = quietIfAny(
  get('COMMON_MASTERS', 'MVC_STOCK_COUNT', (vehicle: VehicleFilter) => {
    const { lob, outletId } = scope();
    return query({ lob, dealerCode: outletId, dealoraEnquiry: true, ...chosen(vehicle) });
  }),
  body => firstStock(body) ?? asStock({}),
);

type StockResult = ServiceResult<VehicleStockVariant[], string | undefined> & { modelList?: ModelStock[] };

/** Loads the outlet's stock by variant. `modelList` contains the totals of the models. */
export async function fetchStockListBasedOnMVCStockCount(vehicle: VehicleFilter = {}): Promise<StockResult> {
  const result = await fetchStockCount(vehicle);
  if (result.error) return result;
  return { ...result, data: result.data?.variants, modelList: result.data?.models ?? [] };
}
