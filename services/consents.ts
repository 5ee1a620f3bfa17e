import { consentFields, type ConsentFields } from '@/core/enquiry/enquiryFields';
import { axiosInstance, waitingLimit } from '@/core/http/client';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { store } from '@/core/store/store';
import { asRecord, asTable, asText, type Read } from '@/core/values/readers';
import { t } from '@/i18n/i18n';
import { firstMessage, type ServiceResult } from './serviceResult';
import { changingLead, given, pathPiece, read, type Request, write } from './shapes/requests';
import { bodyData, inBody, inData, quiet, saying, wholeBody } from './shapes/zepShapes';

// Loads and changes customers' consents to be contacted. The consent service identifies a customer by the `user_key` of
// the enquiry.

/**
 * A customer's consents. The service's record can contain them several times: for single outlets, for the distributor
 * (TVQ), and in general.
 */
const ofOne = { person: asRecord({}, consentFields) };
const asConsentRecord = asRecord(
  {},
  {
    ...ofOne,
    dealers: asTable(asRecord({}, ofOne)),
    distributor: asRecord({}, { TVQ: asRecord({}, ofOne) }),
  },
);
type ConsentRecord = Read<typeof asConsentRecord>;

type ConsentDetails = ServiceResult<{
  /** Whether the customer agrees to be contacted by e-mail, and by phone */
  email: boolean;
  phone: boolean;
}> & { allConsents?: ConsentFields };

/**
 * Returns the consents that apply at the current outlet: the outlet's own entry, else the distributor's, else the
 * general one. An entry counts even if it contains no consents.
 */
const consentsOf = (record: ConsentRecord | undefined, outletId: string): ConsentFields =>
  (record?.dealers?.[outletId] ?? record?.distributor?.TVQ ?? record)?.person ?? {};

function reader(ask: (userKey: string) => Promise<ServiceResult<ConsentRecord>>) {
  return async (userKey: string): Promise<ConsentDetails> => {
    const { currentOutlet } = store.getState().auth;
    if (!currentOutlet) {
      return { error: true, message: 'Current Outlet Details is Not Available.Please Login Again' };
    }
    const result = await ask(userKey);
    if (result.error) return result;
    if (!result.response) return { error: false };
    const allConsents = consentsOf(result.data, currentOutlet._id);
    const data = { email: allConsents.email_consent === 1, phone: allConsents.phone_consent === 1 };
    return { error: false, data, allConsents };
  };
}

/**
 * A request to the consent service. It contains no credentials of the user, because `axiosInstance` adds these only if
 * a URL starts with the base URL of one of the other services.
 */
const consentService: Request<[userKey: string]> = {
  key: 'CONSENT_URL',
  changes: false,
  send(userKey) {
    const url = getValueFromGrowthBook('CONSENT_URL');
    if (!url) throw new Error(t('common.errors.somethingWrong'));
    return axiosInstance.get(`${url}${pathPiece(userKey)}`, waitingLimit);
  },
};

export const fetchConsentFromEnsighten = reader(quiet(consentService, inBody(asConsentRecord)));
export const fetchConsentFromZEPSandBox = reader(
  quiet(
    read('ZEP_ENQUIRIES', 'CONSENT_SANDBOX', (userKey: string) => ({ userKey })),
    inData(asConsentRecord),
  ),
);

export const fetchConsentDetails = (userKey: string) =>
  isOn('ZEP_CONSENT_SANDBOX') ? fetchConsentFromZEPSandBox(userKey) : fetchConsentFromEnsighten(userKey);

// Changing consents

/** Sends the customer a link to a page for changing the consents: by e-mail, by SMS or both. */
export const postCmpUpdationLink = saying(
  quiet(
    write('ZEP_ENQUIRIES', 'UPDATE_CONSENT_MAIL', given<{ id: string; email?: string; phone?: string }>),
    wholeBody,
  ),
  firstMessage,
);

type ConsentUpdateOtpRequest = {
  country: 'IDN';
  lead_id: string;
  template: string;
  outlet_id?: string;
  cmp_labels?: ConsentFields['cmp_labels'];
  cmp_data: Omit<ConsentFields, 'cmp_labels'>;
};

/** Sends the customer a code to confirm the changed consents. Returns where the code was sent. */
export const postSendConsentOtp = quiet(
  write('ZEP_ENQUIRIES', 'SEND_CMP_OTP', given<ConsentUpdateOtpRequest>),
  inData(asRecord({}, { Phone: asText, Email: asText })),
);

type ConsentUpdateRequest = ConsentFields & {
  country: 'IDN';
  user_key?: string;
  first_name?: string;
  lead_id: string;
  lead_mode_id: string;
  lead_mode: string;
  outlet_id?: string;
  /** The e-mail address or phone number to which the customer's code was sent */
  Email?: string;
  Phone?: string;
  isDealora: true;
};

export const postUpdateConsentData = saying(
  quiet(changingLead(write('ZEP_ENQUIRIES', 'UPDATE_CMP_DATA', given<ConsentUpdateRequest>)), bodyData),
  () => t('enquiryDetails.actions.cmpSuccessfully'),
);
