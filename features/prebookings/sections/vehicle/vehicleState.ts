import { fieldReducer } from '@/core/screen/fieldReducer';
import { type StockUnit } from '@/core/store/app';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type VehicleStockVariant } from '@/services/masters/stock';
import { type ChosenStockColor } from '@/widgets/stock/StockDetails';
import {
  type ExchangeVehicleFields,
  exchangeEffects,
  initialExchangeVehicle,
} from '@/widgets/vehicles/exchangeVehicle';
import { defaultVehiclePreferenceValue, type VehicleChoice } from '@/widgets/vehicles/vehicleChoice';

/** Which vehicles the customer gets: units of the outlet's stock, or ones that the factory has yet to build. */
export type StockChoice = {
  /** What the outlet has of the chosen vehicle; nothing while that is on its way. */
  availabilityList: VehicleStockVariant[];
  stockColorValue: ChosenStockColor | null;
  /** The units of that colour */
  snpVinNumberList: StockUnit[];
  snpValue: string;
  /** The first one comes with the SNP. */
  vinValue: string[];
  /** Those with which the form was filled */
  storedVins: string[];
  isSnpModelVisible: boolean;
  isVinModelVisible: boolean;
  factoryOrder: boolean;
  customSNP: string;
  /** By the place of their fields */
  customVINList: string[];
};

/** The vehicle that is bought, and the one given in exchange. A list is undefined while it is on its way. */
export type VehicleDetailsType = VehicleChoice &
  ExchangeVehicleFields &
  StockChoice & {
    modelList: OptionItem[];
    salesTypeList: OptionItem[] | undefined;
    salesTypeValue: SelectionValue | null;
    wantToExchange: boolean;
    withCarReservation: boolean;
    /** That of the reservation */
    snpNumber: string;
    scrapingProgram: boolean;
    scrapYourOwnCar: boolean;
  };

/** No unit of the stock */
export const noStockUnit = { stockColorValue: null, snpValue: '', vinValue: [] };
const noUnit = { ...noStockUnit, customSNP: '', customVINList: [] };

export const initialVehicleDetails: VehicleDetailsType = {
  ...defaultVehiclePreferenceValue,
  ...initialExchangeVehicle,
  ...noUnit,
  storedVins: [],
  modelList: [],
  salesTypeList: undefined,
  salesTypeValue: null,
  wantToExchange: false,
  withCarReservation: false,
  snpNumber: '',
  scrapingProgram: false,
  scrapYourOwnCar: false,
  availabilityList: [],
  snpVinNumberList: [],
  isSnpModelVisible: false,
  isVinModelVisible: false,
  factoryOrder: false,
};

export const vehicleDetailsReducer = fieldReducer<VehicleDetailsType, 'customSNP'>()({
  ...exchangeEffects,
  // Of another model or variant nothing stays.
  MODEL_VALUE(next, modelValue: SelectionValue | null) {
    Object.assign(next, defaultVehiclePreferenceValue, { modelValue });
  },
  VARIANT_VALUE(next, variantValue: SelectionValue | null) {
    Object.assign(next, { variantValue, colorList: [], colorValue: null });
  },
  STOCK_COLOR_VALUE(next, stockColorValue: ChosenStockColor) {
    Object.assign(next, noUnit, { stockColorValue, factoryOrder: false, isSnpModelVisible: true });
  },
  SNP_VALUE(next, { snp, vin }: StockUnit) {
    Object.assign(next, { snpValue: snp, vinValue: [vin], isSnpModelVisible: false });
  },
  VIN_VALUE(next, vin: string) {
    next.vinValue = [...next.vinValue.filter(chosen => chosen !== vin), vin];
    next.isVinModelVisible = false;
  },
  REMOVE_VIN(next, vin: string) {
    next.vinValue = next.vinValue.filter(chosen => chosen !== vin);
  },
  FACTORY_ORDER(next, factoryOrder: boolean) {
    Object.assign(next, noUnit, { factoryOrder });
  },
  CUSTOM_SNP(next, value: string) {
    next.customSNP = value;
  },
  CUSTOM_VIN_LIST_UPDATE(next, { index, value }: { index: number; value: string }) {
    const length = Math.max(next.customVINList.length, index + 1);
    next.customVINList = Array.from({ length }, (_, at) =>
      at === index ? value : (next.customVINList[at] ?? ''),
    );
  },
});
