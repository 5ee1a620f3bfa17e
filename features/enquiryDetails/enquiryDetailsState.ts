import { type ScreenStore } from '@/core/screen/screenStore';
import { type DuplicateLead } from '@/core/store/app';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type FollowupHistoryRow } from '@/services/zep/followupPairing';
import { type LeadScoreData, type RecommendedAction } from '@/services/zep/scoring';
import { type FirstContact } from './firstContact';
import { type EnquiryOptionItem } from './options/optionEntries';

/** Whether the customer may be contacted on each channel. */
export type ConsentDetails = { email: boolean; phone: boolean };

export const noConsent: ConsentDetails = { email: false, phone: false };

export type EnquiryDialog =
  'REASSIGN' | 'SEND_BROCHURE' | 'APPROVE_LOST' | 'REASSIGN_OR_REOPEN' | 'NOT_INTERESTED' | 'CONFIGURATIONS';

export type EnquiryDetailsState = {
  /** As last loaded, with what has been done to its configuration since */
  enquiryDetails?: EnquiryRecord;
  /** The enquiry has gone to somebody else. */
  isModalVisible: boolean;
  consentDetails: ConsentDetails;
  /** While they aren't, nobody may be contacted all the same. */
  areConsentsKnown: boolean;
  firstFollowupDateAndTime?: FirstContact;
  /** Of the follow-ups, those with a comment */
  commentsHistory: FollowupHistoryRow[];
  /** None until the first answer, which the sections below wait for. */
  duplicateLeadDetails?: DuplicateLead[];
  leadScoreData?: LeadScoreData;
  /** None until the first answer. */
  recommendedActions?: RecommendedAction[];
  menuEntries: EnquiryOptionItem[];
  shortcutEntries: EnquiryOptionItem[];
  openDialog?: EnquiryDialog;
  /** The brochure dialog has made room for a preview. */
  reopenBrochureOnFocus: boolean;
};

export type EnquiryDetailsStore = ScreenStore<EnquiryDetailsState, Partial<EnquiryDetailsState>>;

export const initialEnquiryDetails: EnquiryDetailsState = {
  isModalVisible: false,
  consentDetails: noConsent,
  areConsentsKnown: false,
  commentsHistory: [],
  menuEntries: [],
  shortcutEntries: [],
  reopenBrochureOnFocus: false,
};
