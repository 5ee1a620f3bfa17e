import { toast } from '@/core/screen/toast';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { type createCustomerConfigurations } from '@/features/enquiry/configurations/customerConfigurations';
import { type EnquirySections } from '@/features/enquiry/wizard/sections';
import { postCheckIfEnquiryIsDuplicate } from '@/services/zep/duplicates';

type Contacts = { email: string; phone: string };

/** Whether the customer has an enquiry already, and vehicles that they put together online. */
export function createDuplicateCheck(
  { personalInformation, modalStateInformation, mode }: EnquirySections,
  { loadConfigurations }: ReturnType<typeof createCustomerConfigurations>,
) {
  let lastChecked: Contacts = { email: '', phone: '' };

  function contacts(): Contacts {
    const { email = '', mobileNumber = '' } = personalInformation.read();
    return { email: email.trim(), phone: mobileNumber };
  }

  /** An answer about a contact that was changed meanwhile, or that the user has dealt with, comes too late. */
  function isStillAsked({ email, phone }: Contacts) {
    const now = contacts();
    const { checkForDuplicate, dialog } = modalStateInformation.read();
    return checkForDuplicate && !dialog && (!email || email === now.email) && (!phone || phone === now.phone);
  }

  type Manner = { withConfigurators: boolean; isFoundLate: boolean };

  async function check(asked: Contacts, { withConfigurators, isFoundLate }: Manner) {
    lastChecked = contacts();
    const result = await postCheckIfEnquiryIsDuplicate(asked.email, asked.phone);
    if (!isStillAsked(asked)) return;
    if (result.error) {
      if (isFoundLate) toast.error(result.message);
      return;
    }
    const { enquiryDetails, status } = result.data ?? {};
    const isNew = status === 'No Duplicate Found';
    if (enquiryDetails && !isNew) {
      const dialog = status === 'Lost' ? 'LOST_ENQUIRY_EXISTS' : 'OPEN_ENQUIRY_EXISTS';
      const value = { dialog, duplicateEnquiryDetails: enquiryDetails, isFoundLate } as const;
      modalStateInformation.change({ type: 'SET_DUPLICATE_ENQUIRY_DETAILS', value });
    }
    const asksForVehicles =
      withConfigurators && asked.phone && isFeatureEnabledGrowthBook('ENQUIRY_CONFIGURATOR');
    if (asksForVehicles && (await loadConfigurations()) && isNew && isStillAsked(asked)) {
      modalStateInformation.change({ type: 'OPEN', value: 'CONFIGURATIONS' });
    }
  }

  return {
    /** When a contact's field of the first step is left. */
    async checkForDuplicateBasedOnEmailAndPhone(withConfigurators: boolean) {
      const asked = contacts();
      if (mode !== 'NEW' || !modalStateInformation.read().checkForDuplicate) return;
      if (asked.email || asked.phone) await check(asked, { withConfigurators, isFoundLate: false });
    },

    /** When a contact was changed where the customer confirms it. */
    async checkChangedContact() {
      if (mode !== 'NEW') return;
      const { email, phone } = contacts();
      const changed = {
        email: email === lastChecked.email ? '' : email,
        phone: phone === lastChecked.phone ? '' : phone,
      };
      if (changed.email || changed.phone) {
        await check(changed, { withConfigurators: !!changed.phone, isFoundLate: true });
      }
    },
  };
}
