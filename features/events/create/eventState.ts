import { fieldReducer } from '@/core/screen/fieldReducer';
import { exactSum } from '@/core/values/numbers';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';

/** A new event. Days are "YYYY-MM-DD"; a list is undefined while it is on its way. */
export type AddEventDetails = {
  eventNameValue: string;
  eventCodeValue: string;
  /** The id of the outlet's region */
  addresLevelOneTypeList: string | undefined;
  addressLine1TypeValue: string;
  addressLine2TypeValue: string;
  latitudeTypeValue: string;
  longitudeTypeValue: string;
  eventTypeList: OptionItem[] | undefined;
  eventTypeTypeValue: SelectionValue | null;
  currencyTypeValue: SelectionValue | null;
  eventCostTypeValue: string;
  dealerShareTypeValue: string;
  remarkTypeValue: string;
  startDateTypeValue: string | null;
  endDateTypeValue: string | null;
  /** The last day on which new enquiries may name the event */
  inquiryDateTypeValue: string | null;
  modelCodeNameTypeList: OptionItem[] | undefined;
  modelCodeNameTypeValue: SelectionValue | null;
  /** Of the chosen models */
  variantCodeNameTypeList: OptionItem[] | undefined;
  variantCodeNameTypeValue: SelectionValue | null;
};

export const addEventInitailState: AddEventDetails = {
  eventNameValue: '',
  eventCodeValue: '',
  addresLevelOneTypeList: undefined,
  addressLine1TypeValue: '',
  addressLine2TypeValue: '',
  latitudeTypeValue: '',
  longitudeTypeValue: '',
  eventTypeList: undefined,
  eventTypeTypeValue: null,
  currencyTypeValue: null,
  eventCostTypeValue: '',
  dealerShareTypeValue: '',
  remarkTypeValue: '',
  startDateTypeValue: null,
  endDateTypeValue: null,
  inquiryDateTypeValue: null,
  modelCodeNameTypeList: undefined,
  modelCodeNameTypeValue: null,
  variantCodeNameTypeList: [],
  variantCodeNameTypeValue: null,
};

/** Digits with one point, and a minus in front: much of the country lies south of the equator. */
function coordinate(text: string): string {
  const [whole = '', ...decimals] = text.replace(/[^\d.]/g, '').split('.');
  const sign = text.trimStart().startsWith('-') ? '-' : '';
  return sign + whole + (decimals.length > 0 ? `.${decimals.join('')}` : '');
}

/** Nothing, or an amount above zero, whose points only group its digits. What is neither leaves the amount before it. */
function amount(typed: string, before: string): string {
  const digits = typed.replace(/\D/g, '');
  return digits === '' || Number(digits) > 0 ? digits : before;
}

export const addEventDetailsInfoReducer = fieldReducer<AddEventDetails>()({
  EVENT_CODE_VALUE(next, text: string) {
    next.eventCodeValue = text.replace(/[^A-Za-z\d]+$/, '').replaceAll('.', '');
  },
  LATITUDE_TYPE_VALUE(next, text: string) {
    next.latitudeTypeValue = coordinate(text);
  },
  LONGITUDE_TYPE_VALUE(next, text: string) {
    next.longitudeTypeValue = coordinate(text);
  },
  EVENT_COST_TYPE_VALUE(next, text: string) {
    next.eventCostTypeValue = amount(text, next.eventCostTypeValue);
  },
  DEALER_SHARE_TYPE_VALUE(next, text: string) {
    next.dealerShareTypeValue = amount(text, next.dealerShareTypeValue);
  },
  /** Enquiries may name the event at least until it ends. */
  END_DATE_TYPE_VALUE(next, day: string | null) {
    next.endDateTypeValue = day;
    if (day) next.inquiryDateTypeValue = day;
  },
  /** The variants are those of the models before. */
  MODEL_CODE_NAME_TYPE_VALUE(next, models: SelectionValue | null) {
    next.modelCodeNameTypeValue = models;
    next.variantCodeNameTypeValue = null;
    next.variantCodeNameTypeList = [];
  },
});

/** What the maker pays; less than nothing when the dealer's share is above the cost. */
export const distributorShare = ({
  eventCostTypeValue: cost,
  dealerShareTypeValue: share,
}: AddEventDetails) => (cost && share ? exactSum(cost, -Number(share)) : 0);

/** A coordinate that is typed so far: "-" is none yet. */
export const positionOf = (text: string): number | null => (/\d/.test(text) ? Number(text) : null);
