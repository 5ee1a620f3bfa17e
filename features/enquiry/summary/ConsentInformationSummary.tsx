import { Image, ScrollView, StyleSheet } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { useAppSelector } from '@/core/store/store';
import { idOf } from '@/core/values/selection';
import { generateYesOrNo } from '@/core/values/yesOrNo';
import { type ConsentInformationType, givenConsents } from '@/features/enquiry/consent/consentState';
import { isDigitalSignatureEnabled } from '@/features/enquiry/consent/proofRules';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';
import { t } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';
import { LabelValuePairVertical } from '@/widgets/values/LabelValuePairVertical';
import { SummaryHeading, SummaryRows, SummarySection } from './SummarySection';

export function ConsentInformationSummary() {
  const { consentDetails } = useCreateEnquiry();
  const consent = givenConsents(usePart(consentDetails, state => state));
  const isAsked = isOn('CMP');
  return (
    <SummarySection step={EnquiryStep.CONSENT} title={t('createEnquiry.TermsAndConditions.headings.consent')}>
      {isAsked && <Mandatory consent={consent} />}
      {isAsked && isOn('OPTIONAL_CONSENT') && <Marketing consent={consent} />}
      <Proof />
    </SummarySection>
  );
}

type ConsentProps = { consent: ConsentInformationType };

function Mandatory({ consent }: ConsentProps) {
  const outlet = useAppSelector(state => state.auth.currentOutlet?.name ?? '');
  return (
    <>
      <LabelValuePairVertical
        labelChildren={
          <>
            {t('consent.mandatoryConsent.placeholders.dataToSendToDealerConsent')}{' '}
            <Text color={lightColors.primaryRed} variant="h5">
              {`${outlet}*`}
            </Text>
          </>
        }
        value={generateYesOrNo(consent.mandatoryConsentDealership)}
      />
      <SummaryRows
        rows={[
          [
            t('consent.mandatoryConsent.placeholders.privacyNoticeConsent'),
            generateYesOrNo(consent.mandatoryConsentPrivacyPolicy),
          ],
          [
            t('consent.mandatoryConsent.placeholders.termsAndConditionConsent'),
            generateYesOrNo(consent.mandatoryConsentTermsAndConditions),
          ],
          [
            t('consent.mandatoryConsent.placeholders.callCenterConsent'),
            generateYesOrNo(consent.mandatoryConsentCallCenter),
          ],
        ]}
      />
    </>
  );
}

function Marketing({ consent }: ConsentProps) {
  const channels = [
    consent.marketingConsentEmail && t('consent.optionalConsent.placeholders.email'),
    consent.marketingConsentPhone && t('consent.optionalConsent.placeholders.phone'),
    consent.marketingConsentSms && t('consent.optionalConsent.placeholders.sms'),
  ];
  return (
    <>
      <SummaryHeading>{t('consent.optionalConsent.headings.marketingChannels')}</SummaryHeading>
      <LabelValuePairVertical
        label={t('consent.optionalConsent.placeholders.receiveMarketingInformation')}
        value={channels.map(channel => (channel ? `${channel} ` : '')).join('')}
      />
      <SummaryHeading>{t('consent.optionalConsent.headings.marketingByKarvon')}</SummaryHeading>
      {/* This text key's name misleads: `marketingByKarvonDealerConsent` is about the distributor. */}
      <LabelValuePairVertical
        label={t('consent.optionalConsent.placeholders.marketingByKarvonDealerConsent')}
        value={generateYesOrNo(consent.marketingConsentFromDistributor)}
      />
      <SummaryHeading>{t('consent.optionalConsent.headings.marketingByKarvonDealers')}</SummaryHeading>
      {/* This text key's name misleads, too: `marketingByKarvonConsent` is about the dealer. */}
      <LabelValuePairVertical
        label={t('consent.optionalConsent.placeholders.marketingByKarvonConsent')}
        value={generateYesOrNo(consent.marketingConsentFromDealership)}
      />
    </>
  );
}

function Proof() {
  const { otpInformation, personalInformation } = useCreateEnquiry();
  const { digitalSignatureData, uploadedImages } = usePart(otpInformation, state => state);
  const canSign = usePart(personalInformation, ({ sourceValue }) =>
    isDigitalSignatureEnabled(idOf(sourceValue)),
  );
  return (
    <>
      {canSign && <SummaryHeading>{t('common.headings.digitalsignature')}</SummaryHeading>}
      {canSign && digitalSignatureData && (
        <Image
          resizeMode="contain"
          source={{ uri: digitalSignatureData }}
          style={styles.signature}
          testID="enquiry-summary-signature"
        />
      )}
      <SummaryHeading>{t('createEnquiry.TermsAndConditions.headings.uploadImages')}</SummaryHeading>
      <ScrollView horizontal contentContainerStyle={styles.pictures}>
        {uploadedImages.map(({ uri }, place) => (
          <Image key={`${place} ${uri}`} source={{ uri }} style={styles.picture} />
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  signature: { width: '100%', height: 200 },
  pictures: { gap: space.md },
  picture: { width: 100, height: 100, borderRadius: corner.md },
});
