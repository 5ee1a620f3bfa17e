import { type ConsentFields } from '@/core/enquiry/enquiryFields';
import { typeAndValue } from '@/core/screen/fieldReducer';
import { goBack } from '@/core/screen/goBack';
import { trackAnswers } from '@/core/screen/lateAnswers';
import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { whileBusy } from '@/core/screen/whileBusy';
import { Config } from '@/core/settings/config';
import { store } from '@/core/store/store';
import { generateConsentInformationPayload } from '@/features/enquiry/consent/consentPayload';
import {
  consentInformationReducer,
  createInitialConsentInformation,
} from '@/features/enquiry/consent/consentState';
import { convertConsentApiDataToConsentInformationType } from '@/features/enquiry/consent/storedConsents';
import { t } from '@/i18n/i18n';
import { fetchConsentDetails, postSendConsentOtp, postUpdateConsentData } from '@/services/consents';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { fetchEnquiryDetails } from '@/services/zep/leads';
import { verifyRestfulCmpUserOtp } from '@/services/zep/oneTimePasswords';
import { submission } from '@/widgets/form/submission';

type ConsentUpdateState = {
  enquiry: EnquiryRecord | null;
  isLoading: boolean;
  /** Why the stored consents aren't known: sent all the same, the form would overwrite them. */
  failure: string | null;
  isCodeAsked: boolean;
};

/** What the customer was asked to confirm by a code, and where it went. */
type Asked = { consents: ConsentFields; recipient: { Phone?: string; Email?: string } };

/** Changes the consents of a stored enquiry's customer. They confirm the change by a code. */
export function createConsentUpdate(id: string, leave: (way: () => void) => void) {
  const consentDetails = createScreenStore(consentInformationReducer, createInitialConsentInformation());
  const { change, ...state } = createScreenStore(takeOver<ConsentUpdateState>, {
    enquiry: null,
    isLoading: true,
    failure: null,
    isCodeAsked: false,
  });
  const ask = trackAnswers();
  const outletId = () => store.getState().auth.currentOutlet?._id;
  let asked: Asked = { consents: {}, recipient: {} };

  type Stored = { enquiry?: EnquiryRecord; failure?: string; consents?: ConsentFields };

  async function readStored(): Promise<Stored> {
    const result = await fetchEnquiryDetails(id);
    if (result.error) return { failure: result.message };
    const enquiry = result.data?.data;
    if (!enquiry) return { failure: t('enquiryDetails.error.notFound') };
    if (!enquiry.user_key) return { enquiry };
    const known = await fetchConsentDetails(enquiry.user_key);
    return known.error ? { enquiry, failure: known.message } : { enquiry, consents: known.allConsents };
  }

  const updateConsents = submission(async () => {
    const { enquiry } = state.read();
    if (!enquiry) return;
    const result = await postUpdateConsentData({
      country: 'IDN',
      user_key: enquiry.user_key,
      first_name: enquiry.first_name,
      lead_id: enquiry._id,
      lead_mode_id: Config.LEAD_MODE_ID,
      lead_mode: Config.LEAD_MODE,
      outlet_id: outletId(),
      ...asked.recipient,
      isDealora: true,
      ...asked.consents,
    });
    if (result.error) return toast.error(result.message);
    toast.success(t('enquiryDetails.actions.cmpSuccessfully'));
    leave(goBack);
  });

  return {
    state,
    consentDetails,
    onConsentChange: typeAndValue(consentDetails.change),

    async load() {
      const isLatest = ask('consents');
      change({ isLoading: true });
      const { enquiry = null, failure = null, consents } = await readStored();
      if (!isLatest()) return;
      if (failure) toast.error(failure);
      if (consents) {
        const value = convertConsentApiDataToConsentInformationType(consents);
        consentDetails.change({ type: 'PRE_FILL_DATA', value });
      }
      change({ enquiry, failure, isLoading: false });
    },

    sendOtp: submission(async () => {
      const { enquiry, failure } = state.read();
      if (!enquiry || failure) return toast.error(failure ?? t('common.errors.somethingWrong'));
      const consents = generateConsentInformationPayload(consentDetails.read());
      const { cmp_labels, ...cmp_data } = consents;
      const result = await postSendConsentOtp({
        country: 'IDN',
        lead_id: enquiry._id,
        template: Config.UPDATE_CONSENT_TEMPLATE,
        outlet_id: outletId(),
        cmp_labels,
        cmp_data,
      });
      if (result.error) return toast.error(result.message);
      const { Phone, Email } = result.data ?? {};
      asked = { consents, recipient: Email ? { Email } : Phone ? { Phone } : asked.recipient };
      change({ isCodeAsked: true });
    }),

    /** The dialog closes with a right code, while the consents are still on their way. */
    async onVerifyOtp(code: string): Promise<boolean> {
      const otp = Number.parseInt(code, 10);
      const result = await whileBusy(() =>
        verifyRestfulCmpUserOtp({ otp, country: 'IDN', ...asked.recipient }),
      );
      if (result.error) toast.error(result.message);
      else void updateConsents();
      return !result.error;
    },

    closeDialog: () => change({ isCodeAsked: false }),
  };
}
