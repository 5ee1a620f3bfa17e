import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { FormPage } from '@/widgets/form/FormPage';
import { CaptureDigitalSignature } from '@/widgets/media/CaptureDigitalSignature';
import { space } from '@/widgets/theme/tokens';
import { Consent } from './Consent';
import { CustomerVerification } from './CustomerVerification';
import { OnlineConsent } from './OnlineConsent';
import { ProofPictures } from './ProofPictures';
import { isDigitalSignatureEnabled } from './proofRules';

/** The wizard step for the customer's consent, with the signature and pictures that prove it. */
export function ConsentInformation() {
  const { consentDetails, onConsentChange, personalInformation } = useCreateEnquiry();
  const canSign = usePart(personalInformation, ({ sourceValue }) =>
    isDigitalSignatureEnabled(idOf(sourceValue)),
  );
  return (
    <FormPage testID="consent-information-form">
      <View style={styles.blocks}>
        {isOn('CMP') && <Consent consentDetails={consentDetails} onConsentChange={onConsentChange} />}
        {isOn('CUSTOMER_ONLINE_CONSENT') && <OnlineConsent />}
        {canSign && <Signature />}
        <CustomerVerification />
        {isOn('ENQUIRY_UPLOAD_IMAGE') && <ProofPictures />}
      </View>
    </FormPage>
  );
}

function Signature() {
  const { consentDetails, otpInformation, onOtpInformationChange } = useCreateEnquiry();
  const isDisabled = usePart(consentDetails, state => state.isConsentDisabled);
  const signature = usePart(otpInformation, state => state.digitalSignatureData);
  return (
    <View
      pointerEvents={isDisabled ? 'none' : 'auto'}
      style={isDisabled && styles.disabled}
      testID="consent-information-digital-signature"
    >
      <CaptureDigitalSignature
        imageUrl={signature}
        onDigitalSignatureCapture={data => onOtpInformationChange('DIGITAL_SIGNATURE_DATA', data)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ blocks: { gap: space.lg }, disabled: { opacity: 0.5 } });
