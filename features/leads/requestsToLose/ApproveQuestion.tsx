import { StyleSheet, View } from 'react-native';
import { type BulkList, selectionText } from '@/features/leads/bulk/bulkList';
import { t } from '@/i18n/i18n';
import { usePagedList } from '@/widgets/list/usePagedList';
import { ConfirmationModal } from '@/widgets/modals/ConfirmationModal';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { type useApproval } from './useApproval';

type ApproveQuestionProps = { bulk: BulkList; approval: ReturnType<typeof useApproval> };

/**
 * Asks for confirmation before the ticked leads are marked as lost. It shows their number, because some of them may be
 * out of sight.
 */
export function ApproveQuestion({ bulk, approval }: ApproveQuestionProps) {
  const { ticks } = usePagedList(bulk.list);
  return (
    <ConfirmationModal
      body={
        <View style={styles.body}>
          <Text testID="approve-request-message">
            {t('requestToLostLeads.placeholders.confirmApproveRequest')}
          </Text>
          <Text testID="approve-request-count" weight="bold">
            {selectionText(ticks.ids.length)}
          </Text>
        </View>
      }
      cancelText={t('common.actions.cancel')}
      confirmText={t('enquiryDetails.actions.approve')}
      idPrefix="approve-request"
      isVisible={approval.isVisible}
      onCancelClick={approval.close}
      onClose={approval.close}
      onConfirmClick={() => void approval.onConfirmApprove()}
      title={t('requestToLostLeads.placeholders.approveRequest')}
    />
  );
}

const styles = StyleSheet.create({ body: { gap: space.md, paddingVertical: space.md } });
