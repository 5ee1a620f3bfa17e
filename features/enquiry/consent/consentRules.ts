import { Config } from '@/core/settings/config';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { getValueFromSelectedList } from '@/core/values/selection';
import { type PersonalInformationType } from '@/features/enquiry/personal/personalState';
import { passes } from '@/widgets/form/passes';
import { type ConsentInformationType } from './consentState';
import { type OtpInformationType } from './otpState';

/** Who calls can't sign. */
export const isDigitalSignatureEnabled = ({ sourceValue }: PersonalInformationType) =>
  isFeatureEnabledGrowthBook('ENQUIRY_DIGITAL_SIGNATURE') &&
  !(
    isFeatureEnabledGrowthBook('INBOUND_CALL_DISABLE_DIGITAL_SIGNATURE') &&
    getValueFromSelectedList(sourceValue, '_id') === Config.INBOUND_CALLS_SOURCE_ID
  );

/** Whether the step may be left. */
export const consentInformationValidation: (
  consent: ConsentInformationType,
  otp: OtpInformationType,
  personal: PersonalInformationType,
) => boolean = () => passes([]);
