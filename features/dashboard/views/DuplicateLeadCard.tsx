import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type DuplicateLeadCustomer } from '@/features/dashboard/duplicateLeads';
import { openReplicatedLeads } from '@/features/leads/replicated/openReplicatedLeads';
import { t } from '@/i18n/i18n';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { LabelValuePairVertical } from '@/widgets/values/LabelValuePairVertical';

export const DuplicateLeadCard = memo(function DuplicateLeadCard({
  customer,
}: {
  customer: DuplicateLeadCustomer;
}) {
  return (
    <View style={styles.row}>
      <CardContainer
        containerStyle={styles.card}
        onCardClick={() => openReplicatedLeads(customer.duplicates)}
        testID="dashboard-duplicate-lead"
      >
        <Text numberOfLines={2} weight="bold">
          {customer.fullName || 'N/A'}
        </Text>
        <View style={styles.contacts}>
          <LabelValuePairVertical
            containerStyle={styles.phone}
            label={t('enquiryDetails.headings.corporatePhoneNumber')}
            value={customer.phoneNumber}
          />
          <LabelValuePairVertical
            containerStyle={styles.email}
            label={t('enquiryDetails.headings.corporateEmail')}
            value={customer.commonEmail}
            valueProps={twoLines}
          />
        </View>
      </CardContainer>
    </View>
  );
});

const twoLines = { numberOfLines: 2 };

const styles = StyleSheet.create({
  row: { paddingHorizontal: 20, paddingTop: 12 },
  /** Wraps, so that a long email address gets its own line */
  contacts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 10 },
  phone: { minWidth: 115 },
  email: { flexShrink: 1 },
  card: {
    gap: 10,
    marginVertical: 0,
    padding: 14,
    borderRadius: 12,
    backgroundColor: lightColors.background7,
  },
});
