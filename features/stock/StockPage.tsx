import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { type FormLists } from '@/widgets/form/formLists';
import { ListsNotice } from '@/widgets/form/ListsNotice';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';

type StockPageProps = {
  filters: ReactNode;
  lists?: FormLists;
  onClearAll: () => void;
  testID: string;
  children: ReactNode;
};

/** Filters, with the stock that answers them below. */
export const StockPage = ({ filters, lists, onClearAll, testID, children }: StockPageProps) => (
  <View style={globalStyles.container} testID={testID}>
    <ScrollViewWrapper contentContainerStyle={styles.page}>
      {lists && <ListsNotice of={lists} />}
      <AdaptiveGrid>{filters}</AdaptiveGrid>
      <Pressable hitSlop={10} onPress={onClearAll} style={styles.clear} testID="stock-clear-all">
        <Text color={lightColors.primary} variant="h5" weight="bold">
          {t('dmsStocks.actions.clearAll')}
        </Text>
      </Pressable>
      <Text accessibilityRole="header" weight="bold">
        {t('dmsStocks.headings.stockDetails')}
      </Text>
      {children}
    </ScrollViewWrapper>
    <ChatBot />
  </View>
);

const styles = StyleSheet.create({
  // The last button can be scrolled clear of the chat button.
  page: { gap: space.md, padding: space.lg, paddingBottom: 90 },
  clear: { alignSelf: 'flex-end' },
});
