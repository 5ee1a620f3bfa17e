import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { useNetworkReturn } from '@/core/screen/useNetworkReturn';
import { t } from '@/i18n/i18n';
import { type KeyFeature } from '@/services/website';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { isAnswered } from '@/widgets/resource/resource';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { EmptyList } from '@/widgets/states/EmptyList';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { type SellingPointsOfModels } from './sellingPoints';

type SellingPointRowsProps = {
  points: SellingPointsOfModels;
  /** Shown between the heading and the rows */
  children?: ReactNode;
  renderPoints: (items: KeyFeature[]) => ReactNode;
};

/** Shows the selling points of the chosen model. The model can be changed while they are loading. */
export function SellingPointRows({ points, children, renderPoints }: SellingPointRowsProps) {
  useNetworkReturn(points.features.requireData);
  const areModelsThere = usePart(
    points.lists,
    ({ data, failure }) => data !== undefined && failure === undefined,
  );
  const isNothingAsked = usePart(points.features, resource => !resource.isLoading && !isAnswered(resource));
  return (
    <>
      <Text accessibilityRole="header" style={styles.heading} weight="bold">
        {t('highFives.headings.uniqueSellingPoints')}
      </Text>
      {children}
      <View style={globalStyles.fill}>
        <ScrollViewWrapper bounces={false}>
          {areModelsThere && isNothingAsked && <EmptyList />}
          <ResourceView of={points.features}>
            {items => (items.length > 0 ? renderPoints(items) : <EmptyList />)}
          </ResourceView>
        </ScrollViewWrapper>
      </View>
    </>
  );
}

const styles = StyleSheet.create({ heading: { paddingVertical: 8 } });
