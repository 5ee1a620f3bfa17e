import { useIsFocused } from 'expo-router';
import { type ComponentType } from 'react';
import { usePart } from '@/core/screen/screenStore';
import {
  DefaultConfigActiveModal,
  EnquiryConfigutorModal,
} from '@/features/enquiry/configurations/ConfigurationDialogs';
import {
  LostEnquiryAlreadyExistsModal,
  OpenEnquiryAlreadyExistsModal,
  PreFillDataModel,
} from '@/features/enquiry/duplicates/DuplicateDialogs';
import {
  DelayedReviewClickModal,
  EnquirySummaryReviewModal,
  useReviewReminder,
} from '@/features/enquiry/summary/ReviewDialogs';
import { useCreateEnquiry } from './CreateEnquiryContext';
import { type WizardDialog } from './modalState';

const dialogs: Record<WizardDialog, ComponentType> = {
  OPEN_ENQUIRY_EXISTS: OpenEnquiryAlreadyExistsModal,
  LOST_ENQUIRY_EXISTS: LostEnquiryAlreadyExistsModal,
  USE_EXISTING_DATA: PreFillDataModel,
  CONFIGURATIONS: EnquiryConfigutorModal,
  CONFIGURATION_BOUND: DefaultConfigActiveModal,
  SUMMARY_REVIEW: EnquirySummaryReviewModal,
  REVIEW_REMINDER: DelayedReviewClickModal,
};

/**
 * Shows the wizard's dialogs, one at a time. They are hidden while another page is open, so that a late response
 * doesn't disturb the user there.
 */
export function WizardDialogs() {
  const { modalStateInformation } = useCreateEnquiry();
  const dialog = usePart(modalStateInformation, state => state.dialog);
  const isHere = useIsFocused();
  useReviewReminder();
  if (!isHere || !dialog) return null;
  const Dialog = dialogs[dialog];
  return <Dialog />;
}
