import { optionalText, text } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { keepConsents } from '@/backend/records/consents';
import { declined, done, success, type ZepOperations } from '@/backend/services/zep';
import { leadOf } from './findRecord';

export const consentOperations: ZepOperations = {
  '/v1/leads/get-consent-data': ({ body, records }) =>
    success(records.consents.get(text(body, 'userKey')) ?? {}),

  '/v1/leads/update-consent-mail': ({ body, records }) => {
    leadOf(records, body);
    const [email, phone] = [optionalText(body, 'email'), optionalText(body, 'phone')];
    if (!email && !phone) refuse(400, '"email" or "phone" is needed');
    return done(`Link sent to ${[email, phone].filter(Boolean).join(' and ')}`);
  },

  // Changes a customer's consents. Before, the customer must confirm their phone number or e-mail address with a
  // one-time password, which proves that the phone or mailbox is theirs.
  '/v1/restful/update-cmp-data': ({ body, records }) => {
    const contact = optionalText(body, 'Email') || optionalText(body, 'Phone');
    if (!records.verifiedContacts.delete(contact)) return declined('The contact has not been verified');
    const lead = leadOf(records, body, 'lead_id');
    keepConsents(records.consents, text(body, 'user_key'), text(body, 'outlet_id'), body);
    return success({ lead_id: lead._id });
  },
};
