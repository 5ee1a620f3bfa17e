import { ScrollView, StyleSheet, Text as PlatformText, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { signal } from '@/widgets/theme/tokens';

export function ErrorFallback({ error, reset }: { error: Error; reset: () => void }) {
  return (
    <View style={styles.page} role="alert">
      <ExpoIcons
        iconType="MaterialCommunityIcons"
        iconName="alert-circle-outline"
        iconSize={80}
        color={signal.alert}
      />
      <Text variant="h1" weight="bold" style={styles.centred}>
        {t('common.errors.somethingWrong')}
      </Text>
      <Text style={styles.centred}>{t('common.errors.unexpectedError')}</Text>
      <ScrollView style={styles.details} contentContainerStyle={styles.detailsContent}>
        <PlatformText allowFontScaling={false} style={styles.message}>
          {error.message}
        </PlatformText>
      </ScrollView>
      <Button onPress={reset}>{t('common.actions.tryAgain')}</Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: lightColors.background,
  },
  centred: { textAlign: 'center', maxWidth: 420 },
  details: {
    flexGrow: 0,
    maxHeight: 150,
    maxWidth: 600,
    borderRadius: 10,
    backgroundColor: lightColors.background7,
  },
  detailsContent: { padding: 12 },
  message: {
    fontFamily: 'monospace',
    fontSize: 12,
    textAlign: 'center',
    color: lightColors.typographyLightGrey,
  },
});
