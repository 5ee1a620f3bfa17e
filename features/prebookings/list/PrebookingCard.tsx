import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { concatenateName } from '@/core/people/people';
import { isOn } from '@/core/settings/remoteSettings';
import { openPrebookingDetails } from '@/features/prebookings/openPrebookingDetails';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { CardList } from '@/widgets/cards/CardList';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { LabelValueGrid } from '@/widgets/values/LabelValueGrid';
import { type PrebookingScreen } from './prebookingSource';
import { saleCardFacts } from './saleCardFacts';

type PrebookingCardProps = { item: PrebookingRecord; screen: PrebookingScreen };

/** A pre-booking or booking in its list. */
export const PrebookingCard = memo(function PrebookingCard({ item, screen }: PrebookingCardProps) {
  return (
    <CardList
      containerStyle={styles.card}
      onCardClick={() => openPrebookingDetails(screen, item._id)}
      testID="prebooking-card"
    >
      <View style={styles.numbers}>
        {isOn('VIEW_PREBOOKING_ID') && <CardNumber text={item.lead_enquiry_id} />}
        <CardNumber text={item.prebooking_id} />
      </View>
      <Text numberOfLines={2} testID="prebooking-card-name" weight="bold">
        {concatenateName(item.first_name, item.middle_name, item.last_name)}
      </Text>
      <View style={styles.chips}>
        <StatusChip status={item.lead_status} statusId={item.status} testID="prebooking-card-status" />
      </View>
      <LabelValueGrid values={saleCardFacts(item, screen)} />
    </CardList>
  );
});

const CardNumber = ({ text }: { text?: string }) => (
  <Text color={lightColors.grey5} variant="h6">
    {text}
  </Text>
);

const styles = StyleSheet.create({
  card: { gap: space.md, padding: 14 },
  numbers: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: space.sm },
  chips: { flexDirection: 'row' },
});
