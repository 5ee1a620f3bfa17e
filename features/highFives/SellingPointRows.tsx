import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { type KeyFeature } from '@/services/website';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { NoRows } from '@/widgets/list/NoRows';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { type SellingPointsOfModels } from './sellingPoints';

type SellingPointRowsProps = {
  points: SellingPointsOfModels;
  /** Between the heading and the rows. */
  children?: ReactNode;
  renderPoints: (items: KeyFeature[]) => ReactNode;
};

/** What speaks for the chosen model. The model can be changed while they are on their way. */
export function SellingPointRows({ points, children, renderPoints }: SellingPointRowsProps) {
  const items = usePart(points, state => state.uniqueSellingPointsList);
  const failure = usePart(points, state => state.failure);
  const model = usePart(points, state => state.modelValue);
  return (
    <>
      <Text accessibilityRole="header" style={styles.heading} weight="bold">
        {t('highFives.headings.uniqueSellingPoints')}
      </Text>
      {children}
      <View style={globalStyles.fill}>
        <LoadingWrapper loading={!items}>
          <ScrollViewWrapper bounces={false}>
            {items && items.length > 0
              ? renderPoints(items)
              : items && <NoRows failure={failure} onRetry={() => void points.onModelChange(model)} />}
          </ScrollViewWrapper>
        </LoadingWrapper>
      </View>
    </>
  );
}

const styles = StyleSheet.create({ heading: { paddingVertical: 8 } });
