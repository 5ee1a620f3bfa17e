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

/** The wizard's dialogs, one at a time. An answer that comes when the user has left disturbs no other page. */
export function WizardDialogs() {
  const { modalStateInformation } = useCreateEnquiry();
  const dialog = usePart(modalStateInformation, state => state.dialog);
  const isHere = useIsFocused();
  useReviewReminder();
  if (!isHere || !dialog) return null;
  const Dialog = dialogs[dialog];
  return <Dialog />;
}
