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
import {
  defaultVehiclePreferenceValue,
  type VehicleChoice,
  vehicleChoiceEffects,
} from '@/widgets/vehicles/vehicleChoice';

/** The cars that the customer gets: from the outlet's stock, or still to be built by the factory. */
export type StockChoice = {
  /** The outlet's stock of the chosen vehicle. Empty while it is loading */
  availabilityList: VehicleStockVariant[];
  stockColorValue: ChosenStockColor | null;
  /** The cars in stock that have the chosen colour */
  snpVinNumberList: StockUnit[];
  snpValue: string;
  /** The VINs of the chosen cars. The first one is set together with the SNP. */
  vinValue: string[];
  /** The VINs that were stored when the form was opened */
  storedVins: string[];
  isSnpModelVisible: boolean;
  isVinModelVisible: boolean;
  factoryOrder: boolean;
  customSNP: string;
  /** The typed VINs, in the order of their fields */
  customVINList: string[];
};

/** The vehicle that is bought, and the one given in exchange. A list is undefined while it is loading. */
export type VehicleDetailsType = VehicleChoice &
  ExchangeVehicleFields &
  StockChoice & {
    modelList: OptionItem[];
    salesTypeList: OptionItem[] | undefined;
    salesTypeValue: SelectionValue | null;
    wantToExchange: boolean;
    withCarReservation: boolean;
    /** The SNP number of the reservation */
    snpNumber: string;
    scrapingProgram: boolean;
    scrapYourOwnCar: boolean;
  };

/** The values while no car from the stock is chosen */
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
  ...vehicleChoiceEffects,
  ...exchangeEffects,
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
