import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';

/** A link that opens a document before it is sent or saved. */
export const PreviewLink = ({ onPress, testID }: { onPress: () => void; testID: string }) => (
  <Text
    accessibilityRole="link"
    color={lightColors.primary}
    onPress={onPress}
    style={styles.link}
    testID={testID}
    variant="h5"
  >
    {t('shareQuatation.headings.previewDocs')}
  </Text>
);

const styles = StyleSheet.create({ link: { paddingVertical: space.md, textDecorationLine: 'underline' } });
