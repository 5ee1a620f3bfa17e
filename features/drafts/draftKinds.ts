import { type Href } from 'expo-router';
import { isOn } from '@/core/settings/remoteSettings';
import { type CardSource } from '@/features/leads/card/cardFacts';
import { type TextKey } from '@/i18n/i18n';
import {
  deleteEnquiryDraft,
  deletePrebookingDraft,
  deleteQuotationDraft,
  type DraftRow,
  fetchEnquiryDraftList,
  fetchPrebookingDraftList,
  fetchQuotationDraftList,
} from '@/services/zep/drafts';

export type DraftKind = 'ENQUIRIES' | 'PRE_BOOKINGS' | 'QUOTATIONS';

type Kind = {
  kind: DraftKind;
  label: TextKey;
  tabId: string;
  fetchDrafts: typeof fetchEnquiryDraftList;
  deleteDraft: typeof deleteEnquiryDraft;
  card: CardSource;
  /** Returns the route that opens the draft in the form that created it. */
  reopen: (draft: DraftRow) => Href;
};

const from = 'DRAFT_SCREEN';

const kinds: Kind[] = [
  {
    kind: 'ENQUIRIES',
    label: 'common.topheaders.enquiries',
    tabId: 'draft-enquiries-tab',
    fetchDrafts: fetchEnquiryDraftList,
    deleteDraft: deleteEnquiryDraft,
    card: 'DRAFT',
    reopen: ({ _id: id }) => ({ pathname: '/(protectedStack)/update-enquiry/[id]', params: { id, from } }),
  },
  {
    kind: 'PRE_BOOKINGS',
    label: 'common.topheaders.prebookings',
    tabId: 'draft-pre-bookings-tab',
    fetchDrafts: fetchPrebookingDraftList,
    deleteDraft: deletePrebookingDraft,
    card: 'DRAFT',
    reopen: ({ _id: id }) => ({
      pathname: '/(protectedStack)/edit-prebooking/[id]',
      params: { id, isEdit: 'false', from },
    }),
  },
  {
    kind: 'QUOTATIONS',
    label: 'common.topheaders.quotations',
    tabId: 'draft-quotation-tab',
    fetchDrafts: fetchQuotationDraftList,
    deleteDraft: deleteQuotationDraft,
    card: 'DRAFT_QUOTATION',
    reopen: ({ _id: id, lead_id: leadId }) => ({
      pathname: '/(protectedStack)/send-quotation/[id]',
      params: { id, leadId, from },
    }),
  },
];

export const shownKinds = () => kinds.filter(({ kind }) => kind !== 'QUOTATIONS' || isOn('QUOTATION_DRAFT'));
