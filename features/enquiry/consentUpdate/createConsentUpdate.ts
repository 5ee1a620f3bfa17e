import { type ConsentFields } from '@/core/enquiry/enquiryFields';
import { typeAndValue } from '@/core/screen/fieldReducer';
import { goBack } from '@/core/screen/goBack';
import { createScreenStore, createSection, mergeState } from '@/core/screen/screenStore';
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
import { type ServiceResult } from '@/services/serviceResult';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { fetchEnquiryDetails } from '@/services/zep/leads';
import { verifyRestfulCmpUserOtp } from '@/services/zep/oneTimePasswords';
import { submission } from '@/widgets/form/submission';
import { type Leave } from '@/widgets/form/useFreshForm';
import { isRightCode } from '@/widgets/inputs/codeCheck';
import { createResource } from '@/widgets/resource/resource';

type ConsentUpdateState = {
  /**
   * The customer's enquiry. It is loaded before the consents, so that the user can send the customer a link even if the
   * consents fail to load.
   */
  enquiry?: EnquiryRecord;
  isCodeAsked: boolean;
};

type Stored = { enquiry: EnquiryRecord; consents?: ConsentFields };

/**
 * The consents that the customer must confirm with a code, and the phone number or email address to which the code was
 * sent.
 */
type Asked = { consents: ConsentFields; recipient: { Phone?: string; Email?: string } };

/**
 * Creates the state and the actions for changing the consents that are stored with an enquiry. The customer confirms
 * the change with a code.
 */
export function createConsentUpdate(id: string, leave: Leave) {
  const consentDetails = createSection(consentInformationReducer, createInitialConsentInformation());
  const { change, ...state } = createScreenStore(mergeState<ConsentUpdateState>, { isCodeAsked: false });
  const outletId = () => store.getState().auth.currentOutlet?._id;
  let asked: Asked = { consents: {}, recipient: {} };

  async function readStored(): Promise<ServiceResult<Stored>> {
    const result = await fetchEnquiryDetails(id);
    if (result.error) return result;
    const enquiry = result.data?.data;
    if (!enquiry) return { error: false };
    change({ enquiry });
    if (!enquiry.user_key) return { error: false, data: { enquiry } };
    const known = await fetchConsentDetails(enquiry.user_key);
    if (known.error) return known;
    return { error: false, data: known.data && { enquiry, consents: known.allConsents } };
  }

  /**
   * The stored consents. The form can't be submitted before they have loaded, otherwise its empty fields would
   * overwrite them.
   */
  const storedConsents = createResource(readStored, {
    take: ({ consents }) =>
      consentDetails.write({
        ...createInitialConsentInformation(),
        ...(consents && convertConsentApiDataToConsentInformationType(consents)),
      }),
  });

  const updateConsents = submission(async () => {
    const { enquiry } = storedConsents.read().data ?? {};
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
    storedConsents,
    consentDetails,
    onConsentChange: typeAndValue(consentDetails.change),

    sendOtp: submission(async () => {
      const { enquiry } = storedConsents.read().data ?? {};
      if (!enquiry) return void storedConsents.requireData();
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

    /**
     * Checks the code. Returns true as soon as the code is right, so that the dialog closes without waiting until the
     * consents are saved.
     */
    async onVerifyOtp(code: string): Promise<boolean | undefined> {
      const otp = Number.parseInt(code, 10);
      const result = await whileBusy(() =>
        verifyRestfulCmpUserOtp({ otp, country: 'IDN', ...asked.recipient }),
      );
      if (result.error) toast.error(result.message);
      else void updateConsents();
      return isRightCode(result);
    },

    closeDialog: () => change({ isCodeAsked: false }),
  };
}
