import { fieldReducer } from '@/core/screen/fieldReducer';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';

export type WizardDialog =
  | 'OPEN_ENQUIRY_EXISTS'
  | 'LOST_ENQUIRY_EXISTS'
  | 'USE_EXISTING_DATA'
  | 'CONFIGURATIONS'
  | 'CONFIGURATION_BOUND'
  | 'SUMMARY_REVIEW'
  | 'REVIEW_REMINDER';

/** The dialog that the wizard currently shows, and the data for its dialogs. */
export type ModalStateInformationType = {
  dialog: WizardDialog | null;
  /** The enquiry that the customer already has */
  duplicateEnquiryDetails: EnquiryRecord | null;
  /**
   * True if the customer's existing enquiry was found when an email address or phone number was changed on a later
   * step. "Cancel" then stays on that step instead of opening the existing enquiry.
   */
  closeModalOnPressCancel: boolean;
  /**
   * Whether to check if the customer already has an enquiry. False once the user has decided about the existing
   * enquiry, and true again when the email address or phone number changes.
   */
  checkForDuplicate: boolean;
  /**
   * Time at which the customer confirmed an email address or phone number. If the user hasn't opened the
   * enquiry's summary some time later, a reminder to review it appears.
   */
  verifiedAt: number | null;
};

export const createInitialModalStateInformation = (): ModalStateInformationType => ({
  dialog: null,
  duplicateEnquiryDetails: null,
  closeModalOnPressCancel: false,
  checkForDuplicate: true,
  verifiedAt: null,
});

export const modalStateInformationReducer = fieldReducer<ModalStateInformationType, 'dialog'>()({
  OPEN(next, dialog: WizardDialog) {
    next.dialog = dialog;
    if (dialog === 'SUMMARY_REVIEW') next.verifiedAt = null;
  },
  CLOSE(next) {
    next.dialog = null;
  },
  SET_DUPLICATE_ENQUIRY_DETAILS(
    next,
    found: Pick<ModalStateInformationType, 'dialog' | 'duplicateEnquiryDetails' | 'closeModalOnPressCancel'>,
  ) {
    Object.assign(next, found);
  },
});
