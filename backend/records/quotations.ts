import { moment } from './days';

/** A quotation that was sent to a customer. `file_name` is the name of its PDF in the file storage. */
export type Quotation = { lead_id: string; file_name: string; quotation_shared_date: string };

export const createQuotations = (): Quotation[] => [
  {
    lead_id: 'lead9',
    file_name: 'quotation-ENQ000009-1.pdf',
    quotation_shared_date: moment(-9, '11:20'),
  },
  {
    lead_id: 'lead9',
    file_name: 'quotation-ENQ000009-2.pdf',
    quotation_shared_date: moment(-3, '16:45'),
  },
];
