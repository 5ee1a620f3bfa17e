import { type ActionOf, fieldReducer } from '@/core/screen/fieldReducer';
import { type Section } from '@/core/screen/screenStore';
import { type Employee } from '@/core/store/localData';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type ContactChoices, noContactChoices } from '@/features/followups/contactChoices';

/**
 * The values of the form that keeps an enquiry open instead of marking it as lost: what was agreed with the customer,
 * and the enquiry's new owner. A list is undefined while it is loading.
 */
export type ReAssignEnquiryDataType = ContactChoices & {
  /** People to whom the enquiry can be assigned, identified by their owner ids */
  memberList: Employee[] | undefined;
  memberValue: SelectionValue<Employee> | null;
  /** The reasons for which an enquiry can be marked as lost */
  requestToLostReasonList: OptionItem[] | undefined;
  requestToLostReasonValue: SelectionValue | null;
  /** In the format "YYYY-MM-DD" */
  likelyPurchaseDate: string | null;
  /** Contains a single status, which the back end derives from the purchase date */
  currentStatusList: OptionItem[] | undefined;
  currentStatusValue: SelectionValue | null;
  nextFollowUpDateAndTime: Date | null;
  remarks: string;
};

export const initialReAssignEnquiryData: ReAssignEnquiryDataType = {
  ...noContactChoices,
  memberList: undefined,
  memberValue: null,
  requestToLostReasonList: undefined,
  requestToLostReasonValue: null,
  likelyPurchaseDate: null,
  currentStatusList: undefined,
  currentStatusValue: null,
  nextFollowUpDateAndTime: null,
  remarks: '',
};

export const reAssignEnquiryDataReducer = fieldReducer<ReAssignEnquiryDataType>()({});

export type ReAssignAction = ActionOf<typeof reAssignEnquiryDataReducer>;
export type ReAssignStore = Section<ReAssignEnquiryDataType, ReAssignAction>;
