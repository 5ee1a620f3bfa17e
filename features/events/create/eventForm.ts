import { dayOf } from '@/core/dates/dates';
import { actionNamedAfter, type ActionOf, typeAndValue } from '@/core/screen/fieldReducer';
import { createScreenStore } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { convertToSelectedList, getValueFrmMultiSelectList } from '@/core/values/selection';
import {
  convertGoogleAddressResponseToAddressData,
  type PickedAddress,
} from '@/features/address/pickedAddress';
import { t, type TextKey } from '@/i18n/i18n';
import { fetAddressOneList } from '@/services/masters/addresses';
import { fetchVarientGraphList } from '@/services/masters/catalogue';
import { fetchBaseCurrenciesList } from '@/services/masters/currencies';
import { fetchEventTypeList } from '@/services/masters/events';
import { scope } from '@/services/masters/scope';
import { query } from '@/services/shapes/requests';
import { createFormLists } from '@/widgets/form/formLists';
import { loadOptions, type ReportError } from '@/widgets/form/options';
import { submission } from '@/widgets/form/submission';
import { askForDay } from '@/widgets/pickers/askForDate';
import { getModelList } from '@/widgets/vehicles/vehicleLists';
import { eventPayload } from './eventPayload';
import { validateForm } from './eventRules';
import { type AddEventDetails, addEventDetailsInfoReducer, addEventInitailState } from './eventState';
import { createEventPost } from './postEvent';

type Action = ActionOf<typeof addEventDetailsInfoReducer>;

/** Returns why a day is refused, or undefined if it is valid. */
type DateRule = (day: string, event: AddEventDetails) => TextKey | undefined;

const dateQuestions = {
  startDateTypeValue: {
    heading: 'addEvent.placeholders.startDate',
    refuse: day => (day < dayOf() ? 'common.errors.DateCannotBeLessThanCurrentDate' : undefined),
  },
  endDateTypeValue: {
    heading: 'addEvent.placeholders.endDate',
    refuse(day, { startDateTypeValue: start }) {
      if (!start) return 'addEvent.errors.startDate';
      return day < start ? 'addEvent.errors.endDateGreaterThanStartDate' : undefined;
    },
  },
  inquiryDateTypeValue: {
    heading: 'addEvent.placeholders.enquiryAllowedTill',
    refuse(day, { endDateTypeValue: end }) {
      if (!end) return 'addEvent.errors.endDate';
      return day < end ? 'addEvent.errors.allowTillDateGreaterThanEndDate' : undefined;
    },
  },
} as const satisfies Record<string, { heading: TextKey; refuse: DateRule }>;

export type EventDay = keyof typeof dateQuestions;

/** Creates the form that plans an event of the outlet. */
export function createEventForm(leave: () => void) {
  const data = createScreenStore(addEventDetailsInfoReducer, addEventInitailState);
  const { read, change } = data;

  async function getAddressOneList(reportError: ReportError) {
    const result = await fetAddressOneList();
    if (result.error) reportError(result.message);
    else change({ type: 'ADDRES_LEVEL_ONE_TYPE_LIST', value: result.data?.addressLevel1?.guid });
    return !result.error;
  }

  async function getCurrenciesList(reportError: ReportError) {
    const result = await fetchBaseCurrenciesList('IDN/category/base_currency');
    if (result.error) reportError(result.message);
    const name = result.error ? undefined : result.data?.[0]?.value;
    change({ type: 'CURRENCY_TYPE_VALUE', value: convertToSelectedList(name, name) });
    return !result.error;
  }

  const lists = createFormLists([
    getAddressOneList,
    getCurrenciesList,
    reportError =>
      loadOptions(reportError, getModelList(), value => change({ type: 'MODEL_CODE_NAME_TYPE_LIST', value })),
    reportError =>
      loadOptions(
        reportError,
        fetchEventTypeList(`IDN/category/event_type${query({ lob: scope().lob })}`),
        value => change({ type: 'EVENT_TYPE_LIST', value }),
      ),
  ]);

  async function loadVariants(reportError: ReportError): Promise<boolean> {
    const { modelCodeNameTypeValue: models } = read();
    const modelCodes = getValueFrmMultiSelectList(models, '_id').join(',');
    if (!modelCodes) return true;
    change({ type: 'VARIANT_CODE_NAME_TYPE_LIST', value: undefined });
    return loadOptions(
      reportError,
      fetchVarientGraphList(query({ status: true, modelCodes, lob: scope().lob })),
      value => change({ type: 'VARIANT_CODE_NAME_TYPE_LIST', value }),
      () => read().modelCodeNameTypeValue === models,
    );
  }

  const postEvent = createEventPost();

  return {
    data,
    lists,

    onEventChange: typeAndValue((action: Action) => {
      change(action);
      if (action.type === 'MODEL_CODE_NAME_TYPE_VALUE') void lists.renew(loadVariants);
    }),

    onDateRangeClick(field: EventDay) {
      const { heading, refuse } = dateQuestions[field];
      askForDay({
        heading: t(heading),
        locale: 'en',
        held: read()[field] ?? dayOf(),
        refuse(day) {
          const refusal = refuse(day, read());
          return refusal && t(refusal);
        },
        onConfirm: value => change({ type: actionNamedAfter(field), value }),
      });
    },

    /** Replaces the typed address and coordinates with those of a place on the map. */
    onPlacePicked(place: PickedAddress) {
      const { addressLine1, addressLine2 } = convertGoogleAddressResponseToAddressData(place);
      change({ type: 'LATITUDE_TYPE_VALUE', value: String(place.latitude) });
      change({ type: 'LONGITUDE_TYPE_VALUE', value: String(place.longitude) });
      change({ type: 'ADDRESS_LINE_1_TYPE_VALUE', value: addressLine1 });
      change({ type: 'ADDRESS_LINE_2_TYPE_VALUE', value: addressLine2 });
    },

    addEventCall: submission(async () => {
      // Load what is still missing, such as the currency, because the user can't type it.
      await lists.requireData();
      if (!validateForm(read())) return;
      const result = await postEvent(eventPayload(read(), scope()));
      if (result.error) return toast.error(result.message);
      toast.success(t('addEvent.errors.addEventSuccessfullyCreated'));
      leave();
    }),
  };
}

export type EventForm = ReturnType<typeof createEventForm>;
