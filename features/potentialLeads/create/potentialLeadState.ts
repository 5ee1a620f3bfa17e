import { fieldReducer } from '@/core/screen/fieldReducer';
import { type Employee, type LeadSource } from '@/core/store/localData';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { subSourcesOf } from '@/services/masters/subSources';

/** What the customer has already. */
export type ExistingRecord = {
  isDuplicateWithEnquiry: 'YES' | 'NO';
  /** Of an enquiry, which can be opened; a potential lead can't. */
  duplicateRegularEnqID: string | null;
  duplicateRegularEnquiryID: string;
  duplicateRegularEnquiryOwnerName?: string;
};

/** Somebody who may become a customer. A list is undefined while it is on its way. */
export type PersonalInfo = {
  firstName: string;
  middleName: string;
  lastName: string;
  mobileNumber: string;
  email: string;
  memberList: Employee[] | undefined;
  memberValue: SelectionValue | null;
  modelList: OptionItem[] | undefined;
  modelValue: SelectionValue | null;
  remarks: string;
  sourceList: LeadSource[] | undefined;
  sourceValue: SelectionValue<LeadSource> | null;
  leadSubSourceValue: SelectionValue | null;
  eventCodeList: OptionItem[] | undefined;
  /** Shown to the user until they have decided. */
  showDuplicatePopUp: ExistingRecord | null;
};

export const initialPersonalInfo: PersonalInfo = {
  firstName: '',
  middleName: '',
  lastName: '',
  mobileNumber: '',
  email: '',
  memberList: undefined,
  memberValue: null,
  modelList: undefined,
  modelValue: null,
  remarks: '',
  sourceList: undefined,
  sourceValue: null,
  leadSubSourceValue: null,
  eventCodeList: undefined,
  showDuplicatePopUp: null,
};

/** What the chosen source is narrowed down to; null when it has no parts, undefined while the events are on their way. */
export const leadSubSourceList = ({ sourceValue, eventCodeList }: PersonalInfo) =>
  subSourcesOf(sourceValue?.selectedList[0], eventCodeList);

export const personalInfoReducer = fieldReducer<PersonalInfo, 'showDuplicatePopUp'>()({
  /** The same source again, too, starts without one of its parts. */
  SOURCE_VALUE(next, source: SelectionValue<LeadSource> | null) {
    next.sourceValue = source;
    next.leadSubSourceValue = null;
  },
  SHOW_DUPLICATE_POPUP(next, existing: ExistingRecord | null) {
    next.showDuplicatePopUp = existing;
  },
});
