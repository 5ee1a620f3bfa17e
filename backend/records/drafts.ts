/** A form that somebody left unfinished, as it would have been sent. */
export type Draft = {
  _id: string;
  lead_id?: string;
  kind: 'enquiry' | 'prebooking' | 'quotation';
  userName: string;
  submitted_on: string;
};
