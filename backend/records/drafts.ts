import { type DraftRecord } from '@/services/zep/drafts';

/** A form that somebody left unfinished, as it would have been sent. */
export interface Draft extends DraftRecord {
  kind: 'enquiry' | 'prebooking' | 'quotation';
  userName: string;
  submitted_on: string;
}
