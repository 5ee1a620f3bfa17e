import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { appendCloudFrontUrl, type StoredFileKind } from '@/core/device/storedFiles';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { ImageWithLoader } from '@/widgets/media/ImageWithLoader';
import { showPdf } from '@/widgets/media/showPdf';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';

/** Shows what the customer has signed, and the documents that prove their identity. */
export function DocumentDetails({ prebookingDetails }: { prebookingDetails: PrebookingRecord }) {
  const { digital_signature, address, agreement_document: agreements = [] } = prebookingDetails;
  const addresses = Array.isArray(address) ? address : [];
  const proofs = addresses.flatMap(({ id_proof_1_url, id_proof_2_url }) => [id_proof_1_url, id_proof_2_url]);
  return (
    <AccordianBox testID="prebooking-documents" title={t('preBookingDetails.headings.documentDetails')}>
      {isOn('PREBOOKING_DIGITAL_SIGNATURE') && (
        <Group caption={t('preBookingDetails.headings.customerSignature')}>
          {digital_signature && <Picture kind="DIGITAL_SIGNATURE" stored={digital_signature} />}
        </Group>
      )}
      {isOn('PREBOOKING_DOCUMENT_PICKUP') && (
        <Group caption={t('preBookingDetails.headings.customerIdProof')}>
          {proofs.some(Boolean) &&
            proofs.map((stored, at) => !!stored && <Picture key={at} kind="ID_PROOF" stored={stored} />)}
        </Group>
      )}
      {isOn('PREBOOKING_AGREEMENT_DOCUMENT') && (
        <Group caption={t('preBookingDetails.headings.agreementDocument')}>
          {agreements.length > 0 && (
            <View style={styles.agreements}>
              {agreements.map((stored, at) => (
                <Agreement key={at} number={at + 1} stored={stored} />
              ))}
            </View>
          )}
        </Group>
      )}
    </AccordianBox>
  );
}

const Group = ({ caption, children }: { caption: string; children: ReactNode }) => (
  <View style={styles.group}>
    <Text variant="h5" weight="bold">
      {caption}
    </Text>
    {children || <Text variant="h5">N/A</Text>}
  </View>
);

const Picture = ({ stored, kind }: { stored: string; kind: StoredFileKind }) => (
  <ImageWithLoader imageStyle={styles.picture} uri={appendCloudFrontUrl(stored, kind)} />
);

function Agreement({ stored, number }: { stored: string; number: number }) {
  const url = appendCloudFrontUrl(stored, 'AGREEMENT_DOCUMENT');
  return (
    <Pressable
      accessibilityLabel={`${t('preBookingDetails.headings.agreementDocument')} ${number}`}
      accessibilityRole="button"
      disabled={!url}
      onPress={() => url && showPdf({ type: 'pdf', url })}
      style={styles.agreement}
      testID={`prebooking-agreement-${number}`}
    >
      <ExpoIcons
        color={lightColors.primaryRed}
        iconName="file-pdf-box"
        iconSize={44}
        iconType="MaterialCommunityIcons"
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  group: { gap: space.md, paddingVertical: space.md },
  picture: { width: '100%', height: 200 },
  agreements: { flexDirection: 'row', flexWrap: 'wrap', gap: space.md },
  agreement: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.md,
    backgroundColor: lightColors.background7,
  },
});
