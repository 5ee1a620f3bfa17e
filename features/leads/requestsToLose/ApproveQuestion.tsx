import { type BulkList, selectionText } from '@/features/leads/bulk/bulkList';
import { t } from '@/i18n/i18n';
import { usePagedList } from '@/widgets/list/usePagedList';
import { ConfirmationModal } from '@/widgets/modals/ConfirmationModal';
import { type useApproval } from './useApproval';

type ApproveQuestionProps = { bulk: BulkList; approval: ReturnType<typeof useApproval> };

/** Says how many leads it is about: some of them may be out of sight. */
export function ApproveQuestion({ bulk, approval }: ApproveQuestionProps) {
  const { ticks } = usePagedList(bulk.list);
  return (
    <ConfirmationModal
      cancelText={t('common.actions.cancel')}
      confirmText={t('enquiryDetails.actions.approve')}
      idPrefix="approve-request"
      isVisible={approval.isVisible}
      message={`${t('requestToLostLeads.placeholders.confirmApproveRequest')}\n${selectionText(ticks.ids.length)}`}
      onCancelClick={approval.close}
      onClose={approval.close}
      onConfirmClick={() => void approval.onConfirmApprove()}
      title={t('requestToLostLeads.placeholders.approveRequest')}
    />
  );
}
