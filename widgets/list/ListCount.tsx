import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { LoadErrorNotice } from '@/widgets/states/LoadErrorNotice';
import { Text } from '@/widgets/theme/Text';
import { isCounted, type PagedList } from './pagedList';
import { usePagedList } from './usePagedList';

type ListCountProps<Body extends object, Row extends { _id: string }> = {
  list: PagedList<Body, Row>;
  reload: () => Promise<unknown>;
  /** Shown instead of the number of results. */
  children?: ReactNode;
};

/** Shown above the rows of a list: the number of rows, or a notice that the list couldn't be updated. */
export function ListCount<Body extends object, Row extends { _id: string }>({
  list,
  reload,
  children,
}: ListCountProps<Body, Row>) {
  const state = usePagedList(list);
  const { rows, total, failure } = state;
  if (failure && rows.length > 0) {
    return <LoadErrorNotice onRetry={reload} style={styles.failure} text={failure} />;
  }
  return (
    <View style={styles.count}>
      {isCounted(state) &&
        (children ??
          (total > 0 && (
            <Text testID="list-count" variant="h5">
              {total} {t('enquiryList.labels.resultFound')}
            </Text>
          )))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Reserve the height of the line before the number is known, so that the first rows don't jump.
  count: { minHeight: 33, justifyContent: 'center' },
  failure: { marginVertical: 8 },
});
