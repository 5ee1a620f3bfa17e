import { useState } from 'react';
import { toast } from '@/core/screen/toast';
import { type BulkList } from '@/features/leads/bulk/bulkList';
import { t } from '@/i18n/i18n';
import { postBulkRequestToLost } from '@/services/zep/followups';
import { passes } from '@/widgets/form/passes';
import { generateBulkRequestToLostPayload } from './approvePayload';

const nothingTicked = 'requestToLostLeads.errors.selectEnquiry';

/** Asks for confirmation before the ticked leads are marked as lost. */
export function useApproval(bulk: BulkList, readAuto?: () => number) {
  const [isVisible, setIsVisible] = useState(false);
  const close = () => setIsVisible(false);
  return {
    isVisible,
    close,
    onApproveClick() {
      if (passes([[bulk.list.read().ticks.ids.length === 0, nothingTicked]])) setIsVisible(true);
    },
    onConfirmApprove: () =>
      bulk.attempt(async () => {
        close();
        const ids = (await bulk.readyLeads(nothingTicked)).map(lead => lead._id);
        if (ids.length === 0) return;
        const body = generateBulkRequestToLostPayload(ids, readAuto?.());
        if (!(await bulk.send(() => postBulkRequestToLost(body)))) return;
        toast.success(t('common.info.approvedSuccessfully'));
        await bulk.startAfresh();
      }),
  };
}
