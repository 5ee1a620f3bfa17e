import { type ActionOf, typeAndValue } from '@/core/screen/fieldReducer';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { convertToSelectedList } from '@/core/values/selection';
import { restoreHiddenLevels } from '@/features/prebookings/hiddenVehicleLevels';
import { type PrebookingPrice } from '@/features/prebookings/sections/pricing/prebookingPrice';
import { type PrebookingSections } from '@/features/prebookings/wizard/prebookingSections';
import { type StepForm } from '@/features/prebookings/wizard/stepForm';
import { Step } from '@/features/prebookings/wizard/steps';
import { fetchSalesTypeList } from '@/services/masters/catalogue';
import {
  fetchStockListBasedOnMVCStockCount,
  type VehicleFilter,
  type VehicleStockVariant,
} from '@/services/masters/stock';
import { createFormLists } from '@/widgets/form/formLists';
import { createReading } from '@/widgets/reading/reading';
import { isStoredVehicle, vehicleCodes } from '@/widgets/vehicles/chosenVehicle';
import { exchangeCascade } from '@/widgets/vehicles/exchangeVehicle';
import { vehicleCascade, type VehicleChoice } from '@/widgets/vehicles/vehicleChoice';
import { getManufactureList } from '@/widgets/vehicles/vehicleLists';
import { colorInStock, isOtherUnit, unitsOf } from './stock/stockUnits';
import { reservedFrom, vehicleDetailsFrom } from './storedVehicle';
import { generateVehicleDetailsPayload } from './vehiclePayload';
import { validateVehicleDetails } from './vehicleRules';
import { initialVehicleDetails, noStockUnit, type vehicleDetailsReducer } from './vehicleState';

type VehicleAction = ActionOf<typeof vehicleDetailsReducer>;

/** What the fields of the vehicle step do. */
export function createVehicleForm(sections: PrebookingSections, price: PrebookingPrice) {
  const { entry, progress, isWanted, offer, vehicleDetails, pricingDetails, customerInformation } = sections;
  const { read, change, write } = vehicleDetails;
  const storedRecord = () => progress.read().source?.record ?? null;

  const hasStock = entry.fields.isShown('STOCK_DETAILS');

  /** A form that was left has no choice any more on which lists could hang. */
  const choices = () => (isWanted() ? read() : initialVehicleDetails);
  const vehicle = vehicleCascade(
    () => [choices()],
    ([next]) => next && write(next),
    load => lists.renew(load),
  );
  const exchange = exchangeCascade(choices, write, load => lists.renew(load));

  const stock = createReading<VehicleStockVariant[], VehicleFilter>(fetchStockListBasedOnMVCStockCount, {
    take(availabilityList) {
      if (!isWanted()) return;
      write({ availabilityList, ...storedColor(availabilityList) });
      write({ snpVinNumberList: unitsOf(read(), availabilityList) });
    },
  });

  /** A vehicle that was stored before a unit of it was chosen comes back with its colour. */
  function storedColor(stock: VehicleStockVariant[]) {
    const record = storedRecord();
    const { stockColorValue, factoryOrder } = read();
    const isOpen = !stockColorValue && !factoryOrder && !!record && isStoredVehicle(read(), record);
    return isOpen && { stockColorValue: colorInStock(read(), stock) };
  }

  function loadStock() {
    if (!hasStock) return;
    write({ availabilityList: [] });
    const vehicleNow = vehicleCodes(read());
    if (!vehicleNow.modelCode) return stock.clear();
    void stock.ask(vehicleNow);
  }

  /** Another vehicle takes neither the unit nor the reservation that was stored with the one before; that one has both. */
  function followUnit() {
    if (isOtherUnit(read())) {
      write({ ...noStockUnit, snpVinNumberList: [] });
      forgetStoredReservation();
    }
    const record = storedRecord();
    const { stockColorValue, factoryOrder, snpNumber } = read();
    if (!record || stockColorValue || factoryOrder || !isStoredVehicle(read(), record)) return;
    const reserved = reservedFrom(record);
    write({ ...reserved, snpNumber: snpNumber || reserved.snpNumber });
  }

  function forgetStoredReservation() {
    if (read().snpNumber === storedRecord()?.snp_order_number) write({ snpNumber: '' });
  }

  /** With which the form began */
  let first: VehicleChoice = initialVehicleDetails;

  function followVehicle() {
    restoreHiddenLevels(read, vehicle, first, entry.fields.isShown);
    followUnit();
    loadStock();
    price.follow({ keepsRows: false });
  }

  /** What follows a change of the section. */
  const consequences: Partial<Record<VehicleAction['type'], () => void>> = {
    ...exchange,
    MODEL_VALUE() {
      vehicle.MODEL_VALUE(read(), read().modelValue);
      followVehicle();
    },
    VARIANT_VALUE() {
      vehicle.VARIANT_VALUE(read(), read().variantValue);
      followVehicle();
    },
    COLOR_VALUE: followVehicle,
    SALES_TYPE_VALUE: () => price.follow({ keepsRows: true }),
    STOCK_COLOR_VALUE: forgetStoredReservation,
    SNP_VALUE: forgetStoredReservation,
    FACTORY_ORDER: forgetStoredReservation,
  };

  const isStepShown = entry.steps.includes(Step.VEHICLE);

  /** The sales type that counts where nobody is asked for one */
  function onlySalesType() {
    const isAsked = isStepShown && entry.fields.isShown('SALES_TYPE');
    const only = isAsked ? null : getValueFromGrowthBook('DEFAULT_SALES_TYPE_VALUE');
    return convertToSelectedList(only?._id, only?.value);
  }

  /** What else could be chosen hangs on what the form starts with. */
  let onFilled = () => {};
  const filled = new Promise<void>(resolve => {
    onFilled = resolve;
  });
  const lists = createFormLists([
    () => offer(getManufactureList(), exchangeManufactureList => write({ exchangeManufactureList })),
    () => offer(fetchSalesTypeList()(), salesTypeList => write({ salesTypeList })),
    () => filled.then(vehicle.loadLists),
  ]);

  const step: StepForm = {
    lists,

    /** The price hangs on the vehicle, also where no step shows it. */
    prefill(source) {
      write(vehicleDetailsFrom(source, entry, onlySalesType()));
      first = read();
      price.open();
      if (isStepShown) {
        onFilled();
        for (const followChoice of Object.values(exchange)) void followChoice();
        loadStock();
      }
      return true;
    },

    async settle() {
      // Without an answer about the stock, the vehicle can still be ordered.
      await stock.settle();
      return price.settle();
    },

    validate: () =>
      validateVehicleDetails(read(), {
        customer: customerInformation.read(),
        fields: entry.fields,
        basePrice: entry.steps.includes(Step.PRICING) ? undefined : pricingDetails.read().basePrice,
      }),

    payload: () => ({
      ...generateVehicleDetailsPayload(read(), {
        fields: entry.fields,
        record: storedRecord(),
        customer: customerInformation.read(),
      }),
      ...price.fields(),
    }),
  };

  return {
    step,
    actions: {
      stock,
      price: price.price,
      onVehicleDetailsChange: typeAndValue((action: VehicleAction) => {
        change(action);
        consequences[action.type]?.();
      }),
    },
  };
}
