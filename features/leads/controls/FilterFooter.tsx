import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { Divider } from '@/widgets/theme/Divider';
import { useCustomInsets } from '@/widgets/theme/useCustomInsets';

type FilterFooterProps = { onClear?: () => void; onApply: () => void };

export function FilterFooter({ onClear, onApply }: FilterFooterProps) {
  const { bottom } = useCustomInsets();
  return (
    <View style={{ paddingBottom: bottom }}>
      <Divider style={styles.line} />
      <View style={styles.buttons}>
        <Button buttonColorVariant="white" fill onPress={onClear} testID="filter-clear">
          {t('common.actions.clear')}
        </Button>
        <Button buttonColorVariant="primaryRed" fill onPress={onApply} testID="filter-apply">
          {t('common.actions.apply')}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { marginVertical: 0 },
  buttons: { flexDirection: 'row', gap: 12, paddingTop: 12 },
});
