import { number, optionalText, text } from '@/backend/http/fields';
import {
  bookingPayments,
  type Choice,
  customerTypes,
  financeTypes,
  fleetPurchaseTypes,
  leadModes,
  leadSources,
  legalForms,
  modes,
  professions,
  purchaseReasons,
} from '@/backend/records/leadMasters';
import { statusByDate } from '@/backend/records/leadStatuses';
import { followupStages } from '@/backend/records/lookupTables';
import { success, type ZepOperations } from '@/backend/services/zep';

/**
 * Creates an operation that returns a list of options, each with an id and a text. `label` is the name of the field
 * that contains the text, which differs between lists.
 */
const rows = (list: Choice[], label: string) => () =>
  success(list.map(({ id, name }) => ({ id, [label]: name })));

const values = (list: Choice[]) => list.map(({ id, name }) => ({ _id: id, value: name }));

const bankApproved = '1737531132501';

export const masterListOperations: ZepOperations = {
  '/v1/leads/get-next-followup-mode': rows(Object.values(modes), 'followup_mode'),
  '/v1/leads/get-customer-type': rows(customerTypes, 'customer_type'),
  '/v1/leads/get-lead-mode': rows(leadModes, 'lead_mode'),
  '/v1/leads/get-reason-for-purchase': () => success(values(purchaseReasons)),
  '/v1/leads/get-fleet-purchase-type': () => success(values(fleetPurchaseTypes)),
  '/v1/leads/get-company-legal-form': () => success(values(legalForms)),

  '/v1/leads/get-followup-activity': ({ body }) => {
    text(body, 'application');
    const isForPrebookings = optionalText(body, 'prebooking_followup') === 'Y';
    return success(followupStages.filter(stage => !isForPrebookings || stage.id !== bankApproved));
  },

  '/v1/leads/get-professions': () =>
    success(
      professions.map(({ id, name, parts }) => ({
        id,
        profession: name,
        sub_professions: parts?.map(part => ({ sub_professions_id: part.id, sub_professions: part.name })),
      })),
    ),

  '/v1/leads/get-lead-source': () =>
    success(
      leadSources.map(({ id, name, parts }) => ({
        id,
        lead_source: name,
        lead_sub_source: parts?.map(part => ({ sub_source_id: part.id, sub_source: part.name })),
      })),
    ),

  '/v1/leads/get-payment-mode': ({ body }) =>
    rows(number(body, 'bookingpaymentdetails') === 1 ? financeTypes : bookingPayments, 'p_method')(),

  // Returns the first status of a new enquiry, which depends on how soon the customer wants to buy.
  '/v1/leads/get-status-by-date': ({ body }) => {
    const { id, name } = statusByDate(text(body, 'likely_purchase_date'));
    return success({ status_id: id, status_name: name });
  },
};
