import { isOn } from '@/core/settings/remoteSettings';
import { type PostPrebookingKind } from './postPrebookingState';

export type InvoiceField = 'INVOICE_DATE' | 'INVOICE_NUMBER' | 'ACTUAL_DELIVERY_DATE';

const fieldsOfDelivery: InvoiceField[] = ['INVOICE_NUMBER', 'ACTUAL_DELIVERY_DATE'];

/** Tells whether the form shows a field. The invoice number is entered with the delivery, not with the invoice. */
export const isInvoiceFieldShown = (field: InvoiceField, from: PostPrebookingKind) =>
  isOn(field) && (from === 'CREATE_DELIVERY' || !fieldsOfDelivery.includes(field));
