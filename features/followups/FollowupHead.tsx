import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Divider } from '@/widgets/theme/Divider';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';

type FollowupHeadProps = {
  /** The enquiry or pre-booking number that users see, not the database id */
  number?: string;
  customer: { first_name?: string; middle_name?: string; last_name?: string; model?: string };
  source?: string;
  createdOn: string;
  testID: string;
};

/** Shows the customer whom a follow-up is about. */
export function FollowupHead({ number, customer, source, createdOn, testID }: FollowupHeadProps) {
  const name = [customer.first_name, customer.middle_name, customer.last_name].filter(Boolean).join(' ');
  return (
    <View style={styles.head} testID={testID}>
      <Text variant="h5">{number}</Text>
      <View style={styles.row}>
        <Text style={globalStyles.textShrink} weight="bold">
          {name}
        </Text>
        <Text weight="bold">{customer.model}</Text>
      </View>
      <View style={styles.row}>
        <Text style={globalStyles.textShrink} variant="h5">
          {t('addFollowUps.headings.source')}{' '}
          <Text variant="h5" weight="bold">
            {source}
          </Text>
        </Text>
        <Text variant="h5">
          {t('addFollowUps.headings.dateCreated')}
          <Text variant="h5" weight="bold">
            {createdOn}
          </Text>
        </Text>
      </View>
      <Divider />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: space.sm },
  row: { flexDirection: 'row', justifyContent: 'space-between', flexWrap: 'wrap', columnGap: space.md },
});
