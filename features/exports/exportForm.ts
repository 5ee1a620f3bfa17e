import { dayjs } from '@/core/dates/dates';
import { typeAndValue } from '@/core/screen/fieldReducer';
import { openOnce } from '@/core/screen/openOnce';
import { createScreenStore } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { FetchType } from '@/services/fetchType';
import { postSendLeadReportViaEmail } from '@/services/zep/exports';
import { fetchLeadModeList, fetchLeadStatusList } from '@/services/zep/masterLists';
import { createFormLists } from '@/widgets/form/formLists';
import { loadOptions } from '@/widgets/form/options';
import { passes } from '@/widgets/form/passes';
import { submission } from '@/widgets/form/submission';
import { askForDate } from '@/widgets/pickers/askForDate';
import {
  exportLeadsReducer,
  generatePayload,
  getInitialExportLeadsValues,
  isDownloadable,
} from './exportState';

export const openExportHistory = () => openOnce('/(protectedStack)/export-lead-history');

/**
 * Creates the form that requests a report of leads. The report contains personal data, so the user must first agree to
 * handle it with care.
 */
export function createExportForm() {
  const section = createScreenStore(exportLeadsReducer, getInitialExportLeadsValues());
  const { read, change } = section;
  const close = () => {
    change({ type: 'CONSENT_ACCEPTED', value: false });
    change({ type: 'CONFIRM_EXPORT_MODAL_VISIBLE', value: false });
  };
  const clearFilters = () => change({ type: 'RESET_VALUES' });

  return {
    section,
    onChange: typeAndValue(change),
    clearFilters,

    lists: createFormLists([
      reportError =>
        loadOptions(reportError, fetchLeadModeList()(FetchType.OFFLINE), value =>
          change({ type: 'LEAD_MODE_LIST', value }),
        ),
      reportError =>
        loadOptions(reportError, fetchLeadStatusList(), value => change({ type: 'LEAD_STATUS_LIST', value })),
    ]),

    openDatePicker() {
      const { fromDate, toDate } = read().dateRange;
      askForDate({
        mode: 'range',
        startDate: fromDate ? dayjs(fromDate).toDate() : undefined,
        endDate: toDate ? dayjs(toDate).toDate() : undefined,
        onConfirm: ({ startDate, endDate }) =>
          change({ type: 'DATE_RANGE', value: { fromDate: startDate, toDate: endDate } }),
        onClear: clearFilters,
      });
    },

    onOpenConfirmExportModal() {
      change({ type: 'CONSENT_ACCEPTED', value: false });
      change({ type: 'CONFIRM_EXPORT_MODAL_VISIBLE', value: true });
    },
    onCancelConfirmExport: close,

    onConfirmExport: submission(async () => {
      const state = read();
      if (!passes([[!state.isConsentAccepted, 'exportLeads.toasts.acceptConsent']])) return;
      change({ type: 'CONFIRM_EXPORT_MODAL_VISIBLE', value: false });
      const result = await postSendLeadReportViaEmail(generatePayload(state));
      if (result.error) return toast.error(result.message ?? t('common.errors.somethingWrong'));
      if (!isDownloadable(state)) return toast.success(t('exportLeads.toasts.emailSuccess'));
      toast.success(t('exportLeads.toasts.downloadableLinkSuccess'), {
        action: { label: t('exportLeads.actions.clickHere'), onPress: openExportHistory },
      });
    }),
  };
}

export type ExportForm = ReturnType<typeof createExportForm>;
