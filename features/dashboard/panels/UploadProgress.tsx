import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

/** Shows how many of the enquiries that were made offline have been uploaded. */
export function UploadProgress() {
  const queue = useAppSelector(state => state.localData.localSavedEnquiry);
  const uploaded = queue.filter(({ status }) => status === 'synced').length;
  if (uploaded === queue.length) return null;
  const percentage = Math.round((uploaded / queue.length) * 100);
  return (
    <View style={styles.strip} testID="dashboard-upload-progress">
      <View style={styles.texts}>
        <Text variant="h5">{t('dashboard.headings.uploadingEnquiries')}</Text>
        <Text variant="h5">{percentage}%</Text>
      </View>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${percentage}%` }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    width: '90%',
    alignSelf: 'center',
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderColor: lightColors.background3,
    borderRadius: 12,
  },
  texts: { flexDirection: 'row', justifyContent: 'space-between' },
  track: { height: 6, overflow: 'hidden', borderRadius: 3, backgroundColor: '#D9D9D9' },
  bar: { height: '100%', backgroundColor: lightColors.primaryRed },
});
