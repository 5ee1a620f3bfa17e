import { store } from '@/core/store/store';
import policies from '@/deployment/dealerPrivacyPolicies.json';
import { getValueFromGrowthBook, isOn } from './remoteSettings';

/** Addresses of the outlets' own policies, by country and outlet id. */
export const dealerBasedPrivacyUrl: { readonly IDN: Readonly<Partial<Record<string, string>>> } = policies;

/** The privacy policy that applies to the customer: the market's, or that of the outlet in which the user works. */
export function getPrivacyURL(): string | undefined {
  if (!isOn('DEALER_BASED_PRIVACY_CONSENT')) {
    return getValueFromGrowthBook('CUSTOMER_PRIVACY_POLICY_LINK');
  }
  const outlet = store.getState().auth.currentOutlet;
  return outlet && dealerBasedPrivacyUrl.IDN[outlet._id];
}
