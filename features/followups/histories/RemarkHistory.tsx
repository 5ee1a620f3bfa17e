import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { t } from '@/i18n/i18n';
import { fetchRemarkHistory, type Remark } from '@/services/zep/histories';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { useResource } from '@/widgets/resource/useResource';
import { EmptyList } from '@/widgets/states/EmptyList';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { HistoryPage } from './HistoryPage';

const shown = (moment: string | undefined, kind: 'DATE' | 'TIME') =>
  moment ? getFormattedDateTimeWithoutConvertingTimeZone(moment, kind) : '';

/** The distributor's remarks on a lead. */
export function RemarkHistory() {
  const { enquiryId } = useLocalSearchParams<{ enquiryId: string }>();
  const history = useResource(() => fetchRemarkHistory(enquiryId));
  return (
    <HistoryPage testID="remark-history">
      <ResourceView of={history}>
        {remarks => (remarks.length > 0 ? <Remarks remarks={remarks} /> : <EmptyList />)}
      </ResourceView>
    </HistoryPage>
  );
}

const Remarks = ({ remarks }: { remarks: Remark[] }) => (
  <>
    <Text accessibilityRole="header" weight="bold">
      {t('common.topheaders.distributorRemarks')}
    </Text>
    {remarks.map(({ user_name, created_at, remark }, place) => (
      <CardContainer containerStyle={styles.remark} key={place} testID="remark" useView>
        <View style={styles.heading}>
          <Text style={globalStyles.textShrink} variant="h5" weight="bold">
            {user_name}
          </Text>
          <Text variant="h5">{`${shown(created_at, 'DATE')} | ${shown(created_at, 'TIME')}`}</Text>
        </View>
        <Text variant="h5">{remark}</Text>
      </CardContainer>
    ))}
  </>
);

const styles = StyleSheet.create({
  remark: { gap: space.md, padding: space.md },
  heading: { flexDirection: 'row', justifyContent: 'space-between', gap: space.md },
});
