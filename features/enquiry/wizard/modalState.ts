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

/** What the wizard asks or says in between. */
export type ModalStateInformationType = {
  dialog: WizardDialog | null;
  /** The customer's earlier enquiry */
  duplicateEnquiryDetails: EnquiryRecord | null;
  /** The enquiry was found when a contact was changed on a later step: the user may simply stay there. */
  closeModalOnPressCancel: boolean;
  /** Off once the user has decided about the earlier enquiry, until a contact changes. */
  checkForDuplicate: boolean;
  /** When the customer confirmed a contact: the review may be forgotten after that. */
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
