import { type Fields } from '@/backend/http/fields';
import { type Lead } from './leads';

/** A customer's answers to the requests for consent, by the name of the consent */
type Person = Record<string, unknown>;

type ConsentRecord = {
  dealers?: Record<string, { person: Person }>;
  distributor?: { TVQ: { person: Person } };
};

/** The consents of all customers, by `user_key` */
type Consents = Map<string, ConsentRecord>;

const flags = [
  'call_centre_consent',
  'direct_marketing_consent',
  'email_consent',
  'marketing_consent_via_dealer',
  'marketing_consent_via_distributor',
  'marketing_email_consent',
  'marketing_for_research_consent',
  'marketing_phone_consent',
  'marketing_post_consent',
  'marketing_sms_consent',
  'phone_consent',
  'privacy_policy_consent',
  'share_personal_details_with_dealer',
  'tnc_consent',
];

const personIn = (fields: Fields): Person =>
  Object.fromEntries(flags.filter(name => name in fields).map(name => [name, fields[name]]));

/** Stores the consents that a customer has given at one outlet. Consents given at other outlets stay as they are. */
export function keepConsents(consents: Consents, userKey: string, outlet: string, fields: Fields) {
  const known = consents.get(userKey);
  const before = known?.dealers?.[outlet]?.person;
  const dealers = { ...known?.dealers, [outlet]: { person: { ...before, ...personIn(fields) } } };
  consents.set(userKey, { ...known, dealers });
}

/**
 * Creates sample consents. Most customers gave theirs to an outlet, some only to the distributor, and some gave none.
 */
export function createConsents(leads: Lead[]): Consents {
  const consents: Consents = new Map();
  leads.forEach((lead, at) => {
    if (!lead.user_key || at % 9 === 6) return;
    if (at % 9 === 7) consents.set(lead.user_key, { distributor: { TVQ: { person: personIn(lead) } } });
    else keepConsents(consents, lead.user_key, lead.outlet_id, lead);
  });
  return consents;
}
