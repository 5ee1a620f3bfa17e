import { type DraftRecord } from '@/services/zep/drafts';

/** A form that somebody left unfinished, as it would have been sent. */
export type Draft = DraftRecord & {
  kind: 'enquiry' | 'prebooking' | 'quotation';
  userName: string;
  submitted_on: string;
};
