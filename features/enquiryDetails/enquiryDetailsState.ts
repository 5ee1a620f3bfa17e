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
  /**
   * The enquiry as it was last loaded, including changes that the user has made to its vehicle configuration since then
   */
  enquiryDetails?: EnquiryRecord;
  /** Whether to show the message that the enquiry belongs to somebody else */
  isModalVisible: boolean;
  consentDetails: ConsentDetails;
  /** Whether the customer's consents have loaded. Until then, `consentDetails` doesn't allow any contact */
  areConsentsKnown: boolean;
  firstFollowupDateAndTime?: FirstContact;
  /** The follow-ups that have a comment */
  commentsHistory: FollowupHistoryRow[];
  /**
   * The customer's other enquiries. Undefined until the first response. The sections below them are shown only
   * afterwards.
   */
  duplicateLeadDetails?: DuplicateLead[];
  leadScoreData?: LeadScoreData;
  /** Actions that would raise the lead score. Undefined until the first response */
  recommendedActions?: RecommendedAction[];
  menuEntries: EnquiryOptionItem[];
  shortcutEntries: EnquiryOptionItem[];
  openDialog?: EnquiryDialog;
  /** Whether the brochure dialog was closed for a preview, and reopens afterwards */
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
