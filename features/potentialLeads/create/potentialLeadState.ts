import { fieldReducer } from '@/core/screen/fieldReducer';
import { type Employee, type LeadSource } from '@/core/store/localData';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { subSourcesOf } from '@/services/masters/subSources';

/** The enquiry or potential lead that a known customer already has. */
export type ExistingRecord = {
  isDuplicateWithEnquiry: 'YES' | 'NO';
  /** The enquiry's id, with which the user can open it. Null for a potential lead, which can't be opened */
  duplicateRegularEnqID: string | null;
  duplicateRegularEnquiryID: string;
  duplicateRegularEnquiryOwnerName?: string;
};

/** Somebody who may become a customer. A list is undefined while it is loading. */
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
  /** The enquiry or potential lead that the customer already has. It is shown until the user has decided what to do */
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

/**
 * Returns the sub-sources of the chosen source, or null if it has none. If the source is an event, the sub-sources are
 * the events that can be chosen, which are undefined while they are loading.
 */
export const leadSubSourceList = ({ sourceValue, eventCodeList }: PersonalInfo) =>
  subSourcesOf(sourceValue?.selectedList[0], eventCodeList);

export const personalInfoReducer = fieldReducer<PersonalInfo, 'showDuplicatePopUp'>()({
  /**
   * Also clears the sub-source, because it belongs to the previous source. This happens even if the same source is
   * chosen again.
   */
  SOURCE_VALUE(next, source: SelectionValue<LeadSource> | null) {
    next.sourceValue = source;
    next.leadSubSourceValue = null;
  },
  SHOW_DUPLICATE_POPUP(next, existing: ExistingRecord | null) {
    next.showDuplicatePopUp = existing;
  },
});
