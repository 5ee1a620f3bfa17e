import { fieldReducer } from '@/core/screen/fieldReducer';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';

/** The wizard's dialogs. */
export type ModalStateInformationType = {
  isOpenEnquiryAlreadyExistsModal: boolean;
  isLostEnquiryAlreadyExistsModalOpen: boolean;
  isPrefillDataModelOpen: boolean;
  isEnquirySummaryReviewModal: boolean;
  isDelayedReviewClickModal: boolean;
  /** The customer's earlier enquiry */
  duplicateEnquiryDetails: EnquiryRecord | null;
  checkForDuplicate: boolean;
  /** "Cancel" only closes the dialog. Otherwise it goes on to the earlier enquiry. */
  closeModalOnPressCancel: boolean;
  /** Whoever takes over the earlier enquiry's data looks through them from the first step. */
  goBackToStart: boolean;
};

export const createInitialModalStateInformation = (): ModalStateInformationType => ({
  isOpenEnquiryAlreadyExistsModal: false,
  isLostEnquiryAlreadyExistsModalOpen: false,
  isPrefillDataModelOpen: false,
  isEnquirySummaryReviewModal: false,
  isDelayedReviewClickModal: false,
  duplicateEnquiryDetails: null,
  checkForDuplicate: true,
  closeModalOnPressCancel: false,
  goBackToStart: false,
});

export const modalStateInformationReducer = fieldReducer<ModalStateInformationType>()({
  PREFILL_DATA_MODEL_CLOSE(next) {
    next.isPrefillDataModelOpen = false;
    next.checkForDuplicate = false;
  },
});
