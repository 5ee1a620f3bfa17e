import { store } from '@/core/store/store';
import policies from '@/deployment/dealerPrivacyPolicies.json';
import { getValueFromGrowthBook, isOn } from './remoteSettings';

/** URLs of the outlets' own privacy policies, by country and outlet id. */
export const dealerBasedPrivacyUrl: { readonly IDN: Readonly<Partial<Record<string, string>>> } = policies;

/**
 * Returns the URL of the privacy policy for the customer. A remote switch decides whether this is the policy of the
 * market or that of the user's current outlet.
 */
export function getPrivacyURL(): string | undefined {
  if (!isOn('DEALER_BASED_PRIVACY_CONSENT')) {
    return getValueFromGrowthBook('CUSTOMER_PRIVACY_POLICY_LINK');
  }
  const outlet = store.getState().auth.currentOutlet;
  return outlet && dealerBasedPrivacyUrl.IDN[outlet._id];
}
