import { type ActionOf, fieldReducer } from '@/core/screen/fieldReducer';
import { type Section } from '@/core/screen/screenStore';
import { type Employee } from '@/core/store/localData';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type ContactChoices, noContactChoices } from '@/features/followups/contactChoices';

/**
 * The form with which an enquiry is followed up again instead of being lost: what is agreed with the customer, and who
 * gets the enquiry. A list is undefined while it is loading.
 */
export type ReAssignEnquiryDataType = ContactChoices & {
  /** People who can get the enquiry, identified by their owner ids */
  memberList: Employee[] | undefined;
  memberValue: SelectionValue<Employee> | null;
  /** The reasons for which an enquiry can be marked as lost */
  requestToLostReasonList: OptionItem[] | undefined;
  requestToLostReasonValue: SelectionValue | null;
  /** "YYYY-MM-DD" */
  likelyPurchaseDate: string | null;
  /** Contains only the status that follows from the purchase date */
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
