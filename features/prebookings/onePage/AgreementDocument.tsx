import { StyleSheet, View } from 'react-native';
import { type PickedFile } from '@/core/device/pickedFile';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { showPdf } from '@/widgets/media/showPdf';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { type OnePageForm } from './prebookingForm';

function view({ uri }: PickedFile) {
  showPdf({ type: 'pdf', url: uri });
}

/** The field for the agreement that the customer has signed. */
export function AgreementDocument({ form }: { form: OnePageForm }) {
  const documents = usePart(form.data, data => data.agreementDocument);
  const heading = t('preBooking.finalize.headings.uploadAgreement');
  return (
    <FieldAnchor name="agreementDocument">
      <View style={styles.block}>
        <Text weight="bold">{heading}</Text>
        <View style={styles.row}>
          {documents.length === 0 && (
            <Pressable
              accessibilityLabel={heading}
              onPress={() => void form.onUploadClick()}
              style={styles.tile}
              testID="agreement-add"
            >
              <ExpoIcons color={lightColors.primary} iconName="add" iconSize={32} iconType="MaterialIcons" />
            </Pressable>
          )}
          {documents.map((document, position) => (
            <View key={document.uri}>
              <Pressable
                accessibilityLabel={document.name ?? heading}
                onPress={() => view(document)}
                style={styles.tile}
                testID="agreement-view"
              >
                <ExpoIcons
                  color={lightColors.primaryRed}
                  iconName="picture-as-pdf"
                  iconSize={32}
                  iconType="MaterialIcons"
                />
              </Pressable>
              <View style={styles.badge}>
                <ExpoIcons
                  accessibilityLabel={t('common.actions.removeImage')}
                  color={lightColors.primaryRed}
                  iconName="close-circle"
                  iconSize={24}
                  iconType="Ionicons"
                  onPress={() => form.onPrebookingDataChange('REMOVE_AGREEMENT_DOCUMENT', position)}
                  testID="agreement-remove"
                />
              </View>
            </View>
          ))}
        </View>
      </View>
    </FieldAnchor>
  );
}

const styles = StyleSheet.create({
  block: { gap: space.md, paddingTop: space.lg },
  row: { flexDirection: 'row', gap: space.lg },
  tile: {
    ...globalStyles.imageThumbnailContainer,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: lightColors.lightBlue,
  },
  badge: { position: 'absolute', top: -10, right: -10, borderRadius: 12, backgroundColor: lightColors.white },
});
