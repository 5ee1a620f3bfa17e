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

/** The dialog that the wizard shows, and what the dialogs need to know. */
export type ModalStateInformationType = {
  dialog: WizardDialog | null;
  /** The customer's earlier enquiry */
  duplicateEnquiryDetails: EnquiryRecord | null;
  /**
   * True if the earlier enquiry was found when a contact was changed on a later step. "Cancel" then stays on that step
   * instead of opening the enquiry.
   */
  closeModalOnPressCancel: boolean;
  /** False once the user has decided about the earlier enquiry. A changed contact sets it to true again. */
  checkForDuplicate: boolean;
  /** When the customer confirmed a contact. Some time later, the user is reminded of the review. */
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
