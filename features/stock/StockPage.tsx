import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { DropDownV2 } from '@/widgets/dropdowns/DropDownV2';
import { type FormLists } from '@/widgets/form/formLists';
import { ListsNotice } from '@/widgets/form/ListsNotice';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { type VehicleChoice } from '@/widgets/vehicles/vehicleChoice';

type StockPageProps = {
  /** What the stock is filtered by. A list is undefined while it is loading. */
  vehicle: VehicleChoice & { modelList?: OptionItem[] };
  onChoice: Record<'model' | 'variant' | 'color', (choice: SelectionValue) => void>;
  isModelRequired?: boolean;
  lists: FormLists;
  onClearAll: () => void;
  /** Prefix of the test ids of the page and its filters */
  testID: string;
  children: ReactNode;
};

/** The filters, with the matching stock below. */
export const StockPage = ({
  vehicle,
  onChoice,
  isModelRequired,
  lists,
  onClearAll,
  testID,
  children,
}: StockPageProps) => (
  <View style={globalStyles.container} testID={`${testID}-screen`}>
    <ScrollViewWrapper contentContainerStyle={styles.page}>
      <ListsNotice of={lists} />
      <AdaptiveGrid>
        <DropDownV2
          data={vehicle.modelList}
          isLoading={!vehicle.modelList}
          label={t('dmsStocks.placeholders.model')}
          mandatory={isModelRequired}
          onChange={onChoice.model}
          testID={`${testID}-model`}
          value={vehicle.modelValue}
        />
        <DropDownV2
          data={vehicle.variantList}
          isLoading={!vehicle.variantList}
          label={t('dmsStocks.placeholders.varient')}
          onChange={onChoice.variant}
          testID={`${testID}-variant`}
          value={vehicle.variantValue}
        />
        <DropDownV2
          data={vehicle.colorList}
          isLoading={!vehicle.colorList}
          label={t('dmsStocks.placeholders.color')}
          onChange={onChoice.color}
          testID={`${testID}-color`}
          value={vehicle.colorValue}
        />
      </AdaptiveGrid>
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
  // Leave room below, so that the last button can be scrolled clear of the chat button.
  page: { gap: space.md, padding: space.lg, paddingBottom: 90 },
  clear: { alignSelf: 'flex-end' },
});
