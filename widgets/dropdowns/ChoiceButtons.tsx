import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/Button';

export function ChoiceButtons({ onCancel, onDone }: { onCancel: () => void; onDone: () => void }) {
  return (
    <View style={styles.row}>
      <Button
        buttonColorVariant="white"
        buttonRounded="sm"
        fill
        onPress={onCancel}
        testID="dropdown-cancel-button"
      >
        {t('common.actions.cancel')}
      </Button>
      <Button
        buttonColorVariant="primaryRed"
        buttonRounded="sm"
        fill
        onPress={onDone}
        testID="dropdown-done-button"
      >
        {t('common.actions.done2')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10, paddingTop: 10 } });
