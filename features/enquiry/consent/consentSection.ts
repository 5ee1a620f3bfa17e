import { type ActionOf, type typeAndValue } from '@/core/screen/fieldReducer';
import { type ReadonlyStore } from '@/core/screen/screenStore';
import { type consentInformationReducer, type ConsentInformationType } from './consentState';

/** The consents that a form shows, and the function that changes them. */
export type ConsentSection = {
  consentDetails: ReadonlyStore<ConsentInformationType>;
  onConsentChange: ReturnType<typeof typeAndValue<ActionOf<typeof consentInformationReducer>>>;
};
