import { openOnce } from '@/core/screen/openOnce';
import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
import { setVehicleStockDetails, setVehicleStockEnquiryId, type StockUnit } from '@/core/store/app';
import { store } from '@/core/store/store';
import { eachOnce, type OptionItem } from '@/core/values/selection';
import { fetchAllColorList, fetchAllModelList, fetchAllVarinatList } from '@/services/masters/catalogue';
import {
  fetchStockListBasedOnMVCStockCount,
  type ModelStock,
  type VehicleFilter,
  type VehicleStockVariant,
} from '@/services/masters/stock';
import { type ServiceResult } from '@/services/serviceResult';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { createFormLists } from '@/widgets/form/formLists';
import { loadOptions } from '@/widgets/form/options';
import { createResource } from '@/widgets/resource/resource';
import { type ChosenStockColor } from '@/widgets/stock/StockDetails';
import { type StockAction } from '@/widgets/stock/VehicleStockList';
import { vehicleCodes } from '@/widgets/vehicles/chosenVehicle';
import { type VehicleChoice } from '@/widgets/vehicles/vehicleChoice';

type VehicleStockInfo = VehicleChoice & {
  modelList?: OptionItem[];
  stockColorValue: ChosenStockColor | null;
  /** Whether a pre-booking or a booking is created for the chosen car */
  kind: StockAction;
  snpVinValue: StockUnit | null;
  selectedEnquiry: LeadListItem | null;
  /** The dialog that is open */
  question?: 'VIN' | 'ENQUIRY' | 'OVERRIDE';
};

const nothingChosen = {
  modelValue: null,
  variantValue: null,
  colorValue: null,
  stockColorValue: null,
  snpVinValue: null,
  selectedEnquiry: null,
};

const ways = {
  PREBOOKING: { pathname: '/(protectedStack)/create-prebooking/[id]', from: 'CREATE_PREBOOKING_FROM_STOCK' },
  BOOKING: { pathname: '/(protectedStack)/create-booking/[id]', from: 'CREATE_BOOKING_FROM_STOCK' },
} as const;

const maker = { manufactureCode: Config.DEFAULT_MANUFACRTURE_CODE };

async function fetchVariants() {
  const result = await fetchAllVarinatList(maker);
  if (result.error) return result;
  const rows = result.response?.data ?? [];
  return {
    error: false as const,
    data: rows.map(({ code, name, modelName }) => ({
      _id: code,
      value: [modelName, name].filter(Boolean).join(' - '),
    })),
  };
}

async function fetchTotals(): Promise<ServiceResult<ModelStock[], string | undefined>> {
  const result = await fetchStockListBasedOnMVCStockCount();
  return result.error ? result : { error: false, data: result.modelList };
}

/** Creates the state of the stock page, and the steps in which the user books a car from the stock for an enquiry. */
export function createVehicleStock() {
  const info = createScreenStore(mergeState<VehicleStockInfo>, {
    ...nothingChosen,
    variantList: undefined,
    colorList: undefined,
    kind: 'PREBOOKING',
  });
  const { read, change } = info;
  const stock = createResource<VehicleStockVariant[], VehicleFilter>(fetchStockListBasedOnMVCStockCount);
  const totals = createResource(fetchTotals);

  const lists = createFormLists([
    reportError =>
      loadOptions(reportError, fetchAllModelList(maker), all => change({ modelList: eachOnce(all) })),
    reportError => loadOptions(reportError, fetchVariants(), all => change({ variantList: eachOnce(all) })),
    reportError => loadOptions(reportError, fetchAllColorList(), all => change({ colorList: eachOnce(all) })),
  ]);

  function askForStock() {
    const codes = vehicleCodes(read());
    if (Object.values(codes).some(Boolean)) void stock.load(codes);
    else stock.clear();
  }

  function clearAll() {
    stock.clear();
    change({ ...nothingChosen, question: undefined });
  }

  function handleNavigationToPrebooking(id: string) {
    const { stockColorValue, snpVinValue, kind } = read();
    if (!stockColorValue || !snpVinValue) return;
    const { vehicleStock = [] } = stockColorValue;
    store.dispatch(setVehicleStockDetails({ ...stockColorValue, vehicleStock, ...snpVinValue, type: kind }));
    store.dispatch(setVehicleStockEnquiryId(id));
    clearAll();
    const { pathname, from } = ways[kind];
    openOnce({ pathname, params: { id, isEdit: 'false', from } });
  }

  return {
    info,
    stock,
    totals,
    askForStock,
    clearAll,

    lists,

    onFilterChange(filter: Partial<Pick<VehicleChoice, 'modelValue' | 'variantValue' | 'colorValue'>>) {
      change(filter);
      askForStock();
    },

    onColorSelect: (stockColorValue: ChosenStockColor) => change({ stockColorValue }),
    onCreate: (kind: StockAction) => change({ kind, question: 'VIN' }),
    onUnitSelect: (snpVinValue: StockUnit) => change({ snpVinValue, question: 'ENQUIRY' }),

    /**
     * Closes a dialog. A sheet that was replaced by the next dialog reports late that it has closed. This report is
     * ignored, so that the next dialog stays open.
     */
    onClose(question: VehicleStockInfo['question']) {
      if (read().question === question) change({ question: undefined });
    },

    handleOnSelectEnquiry(selectedEnquiry: LeadListItem) {
      const { stockColorValue } = read();
      const isSameVehicle =
        stockColorValue?.variantCode === selectedEnquiry.variant_code &&
        stockColorValue?.colorCode === selectedEnquiry.color_code;
      change({ selectedEnquiry, question: isSameVehicle ? undefined : 'OVERRIDE' });
      if (isSameVehicle) handleNavigationToPrebooking(selectedEnquiry._id);
    },

    onOverride() {
      const { selectedEnquiry } = read();
      change({ question: undefined });
      if (selectedEnquiry) handleNavigationToPrebooking(selectedEnquiry._id);
    },
  };
}
