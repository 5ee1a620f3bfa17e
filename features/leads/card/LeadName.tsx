import { StyleSheet, View } from 'react-native';
import { concatenateName } from '@/core/people/people';
import { t } from '@/i18n/i18n';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { CHIP_HEIGHT } from '@/widgets/theme/tokens';

/** Tells whether the lead's owner hasn't opened it yet. */
export const isNewLead = (lead: LeadListItem) => lead.lead_opened_by_assignee === false;

/** Returns the colour of the name and the values on a lead's card. New leads stand out. */
export const leadTextColor = (isNew: boolean) =>
  isNew ? lightColors.typographyDarkGrey : lightColors.typographyLightGrey;

type LeadNameProps = { lead: LeadListItem; isNew: boolean; testID?: string };

/** The customer's name at the head of a lead's card. */
export const LeadName = ({ lead, isNew, testID }: LeadNameProps) => (
  <View style={styles.row}>
    <View style={styles.name}>
      {isNew && <View style={globalStyles.dot()} />}
      <Text
        color={leadTextColor(isNew)}
        numberOfLines={2}
        style={globalStyles.textShrink}
        testID={testID}
        weight="bold"
      >
        {concatenateName(lead.first_name, lead.middle_name, lead.last_name)}
      </Text>
    </View>
    {isNew && (
      <Text style={globalStyles.chipStyle()} variant="h6">
        {t('common.info.new')}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  // The row is as high as the "new" chip. So a card keeps its height when the chip disappears, and the cards below stay
  // in place.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    columnGap: 8,
    rowGap: 4,
    minHeight: CHIP_HEIGHT,
  },
  name: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
});
