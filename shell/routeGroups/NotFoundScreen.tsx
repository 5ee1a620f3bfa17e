import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

export function NotFoundScreen() {
  return (
    <View style={styles.page}>
      <Text variant="t2" weight="bold" role="heading">
        {t('common.headings.pageNotFound')}
      </Text>
      <Pressable
        role="link"
        style={styles.link}
        onPress={() => router.replace('/dashboard')}
        testID="go-back-link"
      >
        <Text color={lightColors.primary}>{t('common.headings.goBack')}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: lightColors.background },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 20 },
});
