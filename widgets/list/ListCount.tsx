import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NotRenewed } from '@/widgets/states/NotRenewed';
import { Text } from '@/widgets/theme/Text';

type ListCountProps = {
  list: { rows: readonly unknown[]; total: number; failure?: string };
  onRetry: () => Promise<unknown>;
  /** In place of the number of results. */
  children?: ReactNode;
};

/** Stands above the rows: how many there are, or that they don't answer what was asked last. */
export function ListCount({ list: { rows, total, failure }, onRetry, children }: ListCountProps) {
  if (failure && rows.length > 0)
    return <NotRenewed onRetry={onRetry} style={styles.failure} text={failure} />;
  return (
    <View style={styles.count}>
      {children ??
        (total > 0 && (
          <Text testID="list-count" variant="h5">
            {total} {t('enquiryList.labels.resultFound')}
          </Text>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // There before the count is known: the first rows don't jump.
  count: { minHeight: 33, justifyContent: 'center' },
  failure: { marginVertical: 8 },
});
