import { type ConfigurationFields, type VehicleFields } from '@/core/enquiry/enquiryFields';
import { type ActionOf, typeAndValue } from '@/core/screen/fieldReducer';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { selectFromTheList, type SelectionValue } from '@/core/values/selection';
import { generateConfiguratorInformationPayload } from '@/features/enquiry/configurations/configuratorPayload';
import { type VehicleChange } from '@/features/enquiry/configurations/configuratorState';
import { type EnquirySections, storedEnquiry } from '@/features/enquiry/wizard/enquirySections';
import { type EnquiryStepForm } from '@/features/enquiry/wizard/enquiryStepForm';
import { type VehicleConfiguration } from '@/services/content';
import { FetchType } from '@/services/fetchType';
import { fetchBuyerTypeList } from '@/services/recordStore';
import { fetchPaymentModeListfinanceType } from '@/services/zep/masterLists';
import { createFormLists } from '@/widgets/form/formLists';
import { loadOptions } from '@/widgets/form/options';
import { exchangeCascade } from '@/widgets/vehicles/exchangeVehicle';
import { vehicleCascade, type VehicleChoiceType } from '@/widgets/vehicles/vehicleChoice';
import { getManufactureList, getModelList } from '@/widgets/vehicles/vehicleLists';
import { withVehicleNames } from './vehicleNames';
import { enquiryVehicleFields } from './vehicleStepPayload';
import { boundTo, configurationFrom, preferenceFrom, vehicleInformationFrom } from './vehicleStepPrefill';
import { isBuyBack, validateVehicleInformation } from './vehicleStepRules';
import { type vehicleInformationReducer } from './vehicleStepState';

type VehicleAction = ActionOf<typeof vehicleInformationReducer>;

/** Creates the form of the vehicle step, and the actions of its fields. */
export function createVehicleStep(sections: EnquirySections) {
  const { vehicleInformation, configuratorInformation, followupInformation, modalStateInformation } =
    sections;
  const { read, change, write } = vehicleInformation;

  const preferences = vehicleCascade(
    () => read().vehiclePreference,
    value => change({ type: 'VEHICLE_PREFERENCE', value }),
    load => vehicleLists.renew(load),
  );
  const exchange = exchangeCascade(read, write, load => vehicleLists.renew(load));

  const vehicleLists = createFormLists([
    reportError => loadOptions(reportError, getModelList(), modelList => write({ modelList })),
    reportError =>
      loadOptions(reportError, fetchBuyerTypeList()(FetchType.OFFLINE), buyerTypeList =>
        write({ buyerTypeList }),
      ),
    reportError =>
      loadOptions(reportError, fetchPaymentModeListfinanceType()(FetchType.OFFLINE), financeTypeList =>
        write({ financeTypeList }),
      ),
    reportError =>
      loadOptions(reportError, getManufactureList(), exchangeManufactureList => {
        write({ exchangeManufactureList });
        if (!isBuyBack(read())) return;
        fillInForBuyBack();
        void exchange.EXCHANGE_MANUFACTURE_VALUE();
      }),
  ]);

  /**
   * Removes the quotation after the vehicle has changed, because a quotation for another vehicle would mislead the
   * customer.
   */
  const dropQuotation = () => followupInformation.change({ type: 'QUOTATION_DETAILS', value: null });

  function changePreference({ type, value, row }: VehicleChange) {
    const vehicle = read().vehiclePreference[row];
    if (!vehicle) return;
    dropQuotation();
    preferences[type](vehicle, value);
  }

  function isBound(type: VehicleChoiceType) {
    const { configModal, configVariant } = configuratorInformation.read();
    return isOn('ENQUIRY_CONFIGURATOR') && !!(type === 'MODEL_VALUE' ? configModal : configVariant);
  }

  /**
   * Fills in two fields that the user can't change if the customer sells one of our vehicles back to us: the customer
   * isn't a first-time buyer, and the old vehicle's make is our own.
   */
  function fillInForBuyBack() {
    const { firstTimeKarvonBuyerList: answers, exchangeManufactureList: makers } = read();
    const { firstTimeKarvonBuyerValue: answer, exchangeManufactureValue: maker } = read();
    write({
      firstTimeKarvonBuyerValue:
        answer ?? selectFromTheList(answers, Config.FIRST_TIME_BUYER_VALUE_NO_VALUE._id),
      exchangeManufactureValue: maker ?? selectFromTheList(makers, Config.KARVON_MANUFACTURE_ID),
    });
  }

  async function followBuyerType() {
    change({ type: 'EXCHANGE_MANUFACTURE_VALUE', value: null });
    if (!isBuyBack(read())) return;
    write({ firstTimeKarvonBuyerValue: null });
    fillInForBuyBack();
    await exchange.EXCHANGE_MANUFACTURE_VALUE();
  }

  /** Functions to call after a field has changed. The keys are the actions that change the fields. */
  const consequences: Partial<Record<VehicleAction['type'], () => Promise<void>>> = {
    ...exchange,
    BUYER_TYPE_VALUE: followBuyerType,
  };

  /** Fills in a record's vehicles, then loads the lists that depend on them, such as the variants. */
  function preFillVehicleInformation(record: VehicleFields) {
    write(vehicleInformationFrom(record, read()));
    if (isBuyBack(read())) fillInForBuyBack();
    void vehicleLists.renew(preferences.loadLists);
    for (const followChoice of Object.values(exchange)) void followChoice();
  }

  /**
   * Fills in the vehicle that the customer has configured online. `preFillVehicleInformation` leaves it out, because
   * that function also copies vehicles from an existing enquiry to a new one, and a configuration belongs to only one
   * enquiry. Fill it in even if the market doesn't use configurations: if that setting changed while the form is open,
   * saving would otherwise clear the stored configuration.
   */
  const preFillConfiguration = (record: ConfigurationFields) =>
    configuratorInformation.write(configurationFrom(record));

  const step = {
    lists: vehicleLists,
    async prefill(record) {
      preFillVehicleInformation(await withVehicleNames<VehicleFields>(record));
      preFillConfiguration(record);
    },
    validate: () => validateVehicleInformation(read()),
    payload: () => ({
      ...enquiryVehicleFields(read(), storedEnquiry(sections)),
      ...generateConfiguratorInformationPayload(configuratorInformation.read()),
    }),
  } satisfies EnquiryStepForm;

  return {
    step,
    actions: {
      preFillVehicleInformation,

      onVehicleInformationChange: typeAndValue((action: VehicleAction) => {
        change(action);
        void consequences[action.type]?.();
      }),

      /**
       * Changes a preferred vehicle. If that would remove the customer's online configuration, the user is asked first.
       */
      onVehiclePreferenceChange(type: VehicleChoiceType, value: SelectionValue | null, row: number) {
        if (!isBound(type)) return changePreference({ type, value, row });
        configuratorInformation.change({ type: 'TEMP_VEHICLE_DATA', value: { type, value, row } });
        modalStateInformation.change({ type: 'OPEN', value: 'CONFIGURATION_BOUND' });
      },

      /** Removes the online configuration, then applies the new vehicle choice that the user has just confirmed. */
      removeConfiguration() {
        const { tempVehicleData } = configuratorInformation.read();
        modalStateInformation.change({ type: 'CLOSE' });
        configuratorInformation.change({ type: 'RESET_CONFIGURATION' });
        if (tempVehicleData) changePreference(tempVehicleData);
      },

      /**
       * Links an online configuration to the enquiry. If the configuration contains a model, its vehicle becomes the
       * first preferred vehicle.
       */
      onConfigSelect(configuration: VehicleConfiguration) {
        modalStateInformation.change({ type: 'CLOSE' });
        configuratorInformation.write(boundTo(configuration));
        if (!configuration.model_code) return;
        dropQuotation();
        const { modelList, vehiclePreference } = read();
        const preferred = preferenceFrom(
          modelList,
          [configuration.model_code, configuration.model_name],
          [configuration.variant_code, configuration.variant_name],
          [configuration.color_code, configuration.color_name],
        );
        change({ type: 'VEHICLE_PREFERENCE', value: [preferred, ...vehiclePreference.slice(1)] });
        void vehicleLists.renew(preferences.loadLists);
      },
    },
  };
}
