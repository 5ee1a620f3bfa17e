import { type ActionOf, typeAndValue } from '@/core/screen/fieldReducer';
import { type ConfigurationFields, type VehicleFields } from '@/core/enquiry/enquiryFields';
import { Config } from '@/core/settings/config';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { type SelectionValue, selectFromTheListV2 } from '@/core/values/selection';
import { type EnquirySections } from '@/features/enquiry/wizard/sections';
import { FetchType } from '@/services/fetchType';
import { fetchPaymentModeListfinanceType } from '@/services/zep/masterLists';
import { fetchBuyerTypeList } from '@/services/recordStore';
import { loadOptions } from '@/widgets/form/options';
import { exchangeCascade } from '@/widgets/vehicles/exchangeVehicle';
import { vehicleCascade, type VehicleChoiceType } from '@/widgets/vehicles/vehicleChoice';
import { getManufactureList, getModelList } from '@/widgets/vehicles/vehicleLists';
import { configurationFrom, vehicleInformationFrom } from './storedVehicles';
import { isBuyBack } from './vehicleRules';
import { type vehicleInformationReducer, type VehicleInformationType } from './vehicleState';

type VehicleAction = ActionOf<typeof vehicleInformationReducer>;

const always = () => true;

/** What the fields of the vehicle step do. */
export function createVehicleForm({ vehicleInformation, configuratorInformation }: EnquirySections) {
  const { read, change } = vehicleInformation;
  const write = (value: Partial<VehicleInformationType>) => change({ type: 'PREFILL_DATA', value });

  const preferences = vehicleCascade(
    () => read().vehiclePreference,
    value => change({ type: 'VEHICLE_PREFERENCE', value }),
  );
  const exchange = exchangeCascade(read, write);

  /** Whoever sells a vehicle back has one of the maker's. */
  async function answerForBuyBack() {
    change({ type: 'EXCHANGE_MANUFACTURE_VALUE', value: null });
    if (!isBuyBack(read())) return;
    const { firstTimeKarvonBuyerList, exchangeManufactureList } = read();
    const no = Config.FIRST_TIME_BUYER_VALUE_NO_VALUE._id;
    change({
      type: 'FIRST_TIME_KARVON_BUYER_VALUE',
      value: selectFromTheListV2(firstTimeKarvonBuyerList, no),
    });
    const maker = selectFromTheListV2(exchangeManufactureList, Config.KARVON_MANUFACTURE_ID);
    change({ type: 'EXCHANGE_MANUFACTURE_VALUE', value: maker });
    await exchange.EXCHANGE_MANUFACTURE_VALUE();
  }

  /** What follows a change of the section. */
  const consequences: Partial<Record<VehicleAction['type'], () => Promise<void>>> = {
    ...exchange,
    BUYER_TYPE_VALUE: answerForBuyBack,
  };

  return {
    onVehicleInformationChange: typeAndValue((action: VehicleAction) => {
      change(action);
      void consequences[action.type]?.();
    }),

    onVehiclePreferenceChange(type: VehicleChoiceType, value: SelectionValue | null, row: number) {
      const vehicle = read().vehiclePreference[row];
      if (vehicle) void preferences[type](vehicle, value);
    },

    /** Takes over a record's vehicles at once; what else could be chosen follows. */
    preFillVehicleInformation(record: VehicleFields & ConfigurationFields) {
      write(vehicleInformationFrom(record, read()));
      if (isFeatureEnabledGrowthBook('ENQUIRY_CONFIGURATOR')) {
        configuratorInformation.change({ type: 'PREFILL_CONFIGURATION', value: configurationFrom(record) });
      }
      void preferences.loadLists();
      void exchange.EXCHANGE_MANUFACTURE_VALUE();
      void exchange.EXCHANGE_MODEL_VALUE();
      void exchange.EXCHANGE_VARIANT_VALUE();
    },

    async fetchVehicleInformationDatasFromApi() {
      await Promise.all([
        loadOptions(getModelList(), always, modelList => write({ modelList })),
        loadOptions(fetchBuyerTypeList()(FetchType.OFFLINE), always, buyerTypeList =>
          write({ buyerTypeList }),
        ),
        loadOptions(fetchPaymentModeListfinanceType()(FetchType.OFFLINE), always, financeTypeList =>
          write({ financeTypeList }),
        ),
        loadOptions(getManufactureList(), always, exchangeManufactureList =>
          write({ exchangeManufactureList }),
        ),
      ]);
    },
  };
}
