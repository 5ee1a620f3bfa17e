import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { Pressable } from '@/widgets/theme/Pressable';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { DigitalSignatureCanvas } from './DigitalSignatureCanvas';

type Props = {
  /** The signature as a data URL, or its URL on the server. */
  imageUrl?: string | null;
  onDigitalSignatureCapture?: (signature: string) => void;
};

/** Shows the customer's signature. A tap opens a pad for a new one. */
export function CaptureDigitalSignature({ imageUrl, onDigitalSignatureCapture }: Props) {
  const [isPadOpen, setPadOpen] = useState(false);
  const heading = t('common.actions.customerSignature');
  return (
    <FieldAnchor name="signature">
      <View style={styles.field}>
        <Text weight="bold" color={lightColors.grey3}>
          {heading}
        </Text>
        <Pressable
          onPress={() => setPadOpen(true)}
          accessibilityLabel={heading}
          style={styles.area}
          testID="capture-signature"
        >
          {imageUrl ? (
            <Image
              source={{ uri: imageUrl }}
              resizeMode="contain"
              style={styles.image}
              testID="signature-image"
            />
          ) : (
            <SvgIcon color={lightColors.primary} height={32} icon="Edit" width={32} />
          )}
        </Pressable>
        <DigitalSignatureCanvas
          isVisible={isPadOpen}
          onClose={() => setPadOpen(false)}
          onApply={signature => onDigitalSignatureCapture?.(signature)}
        />
      </View>
    </FieldAnchor>
  );
}

const styles = StyleSheet.create({
  field: { gap: 10, paddingVertical: 10 },
  area: {
    width: '100%',
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: lightColors.lightBlue,
  },
  image: { width: '100%', height: '100%' },
});
