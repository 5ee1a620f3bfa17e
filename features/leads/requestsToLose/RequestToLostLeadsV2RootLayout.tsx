import { BulkLeads } from '@/features/leads/bulk/BulkLeads';
import { useBulkList } from '@/features/leads/bulk/useBulkList';
import { t } from '@/i18n/i18n';
import { lightColors } from '@/widgets/theme/theme';
import { ApproveQuestion } from './ApproveQuestion';
import { useApproval } from './useApproval';

/** The second version of the page on which managers approve requests to mark leads as lost. */
export function RequestToLostLeadsV2RootLayout() {
  const bulk = useBulkList('LOSSES_V2');
  const approval = useApproval(bulk);
  return (
    <>
      <BulkLeads
        actionLabelTextStyle={{ color: lightColors.primary }}
        action={{ label: t('enquiryDetails.actions.approve'), onPress: approval.onApproveClick }}
        bulk={bulk}
        testID="request-to-lost-leads"
        testIDs={{
          card: 'card-detail-container',
          latestFirst: 'request-to-lost-sort-latest-first',
          oldestFirst: 'request-to-lost-sort-oldest-first',
        }}
      />
      <ApproveQuestion approval={approval} bulk={bulk} />
    </>
  );
}
