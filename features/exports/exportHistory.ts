import { dayjs } from '@/core/dates/dates';
import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { fetchLeadExportHistory, type LeadExportHistoryEntry } from '@/services/zep/exports';
import { submission } from '@/widgets/form/submission';
import { createPagedList } from '@/widgets/list/pagedList';
import { downloadAndShareFromUrl } from '@/widgets/media/fileSharing';

export const isExpired = ({ link_expires_at: expiry }: LeadExportHistoryEntry) =>
  !!expiry && dayjs().isAfter(expiry);

/** Returns the status of a report. A report with an expired link is expired, whatever its own status is. */
export function getItemStatus(entry: LeadExportHistoryEntry): 'expired' | 'available' | 'processing' {
  if (isExpired(entry)) return 'expired';
  return entry.current_status === 'COMPLETED' ? 'available' : 'processing';
}

export const createExportHistory = () =>
  createPagedList(async ({ page }: { page: number }) => {
    const result = await fetchLeadExportHistory({ page });
    if (result.error) return { ...result, message: result.message ?? t('common.errors.somethingWrong') };
    return { error: false, data: result.data && { data: result.data.data, count: result.data.totalCount } };
  });

export const handleDownload = submission(async (entry: LeadExportHistoryEntry) => {
  if (!entry.download_link) return toast.error(t('exportLeads.toasts.downloadLinkNotAvailable'));
  await downloadAndShareFromUrl(entry.download_link, entry.file_name || `${entry.reqId}.xlsx`);
});
