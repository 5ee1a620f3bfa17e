import { type DateValue, formatDateTimeTimezone, getLastPeriodRange } from '@/core/dates/dates';
import { fieldReducer } from '@/core/screen/fieldReducer';
import {
  getValueFrmMultiSelectList,
  idOf,
  type OptionItem,
  type SelectionValue,
} from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { type LeadExportRequest } from '@/services/zep/exports';

/** The ways to get a report: by email, or as a file in the export history. */
export const getExportLeadsDownloadModeList = (): OptionItem[] => [
  { _id: 'email', value: t('exportLeads.downloadModes.withConsent') },
  { _id: 'downloadable', value: t('exportLeads.downloadModes.withoutConsent') },
];

type ExportLeadsFilters = {
  dateRange: { fromDate?: DateValue; toDate?: DateValue };
  downloadMode: SelectionValue | null;
  leadMode: SelectionValue | null;
  leadStatus: SelectionValue | null;
};

type ExportLeadsState = ExportLeadsFilters & {
  downloadModeList: OptionItem[];
  /** `leadModeList` and `leadStatusList` are undefined while they are loading. */
  leadModeList: OptionItem[] | undefined;
  leadStatusList: OptionItem[] | undefined;
  isConfirmExportModalVisible: boolean;
  isConsentAccepted: boolean;
};

export function getResetExportLeadsValues(): ExportLeadsFilters {
  const { startDate: fromDate, endDate: toDate } = getLastPeriodRange(3, 'months');
  const [, downloadable] = getExportLeadsDownloadModeList();
  return {
    dateRange: { fromDate, toDate },
    downloadMode: downloadable ? { selectedList: [downloadable], text: downloadable.value } : null,
    leadMode: null,
    leadStatus: null,
  };
}

export const getInitialExportLeadsValues = (): ExportLeadsState => ({
  ...getResetExportLeadsValues(),
  downloadModeList: getExportLeadsDownloadModeList(),
  leadModeList: undefined,
  leadStatusList: undefined,
  isConfirmExportModalVisible: false,
  isConsentAccepted: false,
});

const noneChosen: SelectionValue = { selectedList: [], text: '' };

export const exportLeadsReducer = fieldReducer<
  ExportLeadsState,
  'isConfirmExportModalVisible' | 'isConsentAccepted'
>()({
  DATE_RANGE(next, range: ExportLeadsFilters['dateRange']) {
    next.dateRange = { ...next.dateRange, ...range };
  },
  // If the user opens a filter and confirms it without a choice, the request contains an empty list. A filter that was
  // never opened isn't sent.
  LEAD_MODE(next, modes: SelectionValue | null) {
    next.leadMode = modes ?? noneChosen;
  },
  LEAD_STATUS(next, statuses: SelectionValue | null) {
    next.leadStatus = statuses ?? noneChosen;
  },
  CONFIRM_EXPORT_MODAL_VISIBLE(next, value: boolean) {
    next.isConfirmExportModalVisible = value;
  },
  CONSENT_ACCEPTED(next, value: boolean) {
    next.isConsentAccepted = value;
  },
  RESET_VALUES(next) {
    Object.assign(next, getResetExportLeadsValues());
  },
});

export const isDownloadable = ({ downloadMode }: ExportLeadsState) => idOf(downloadMode) === 'downloadable';

/** Returns the request for a report. A filter that was opened and confirmed is included even if nothing was chosen. */
export const generatePayload = (state: ExportLeadsState): LeadExportRequest => ({
  fromDate: formatDateTimeTimezone(state.dateRange.fromDate),
  toDate: formatDateTimeTimezone(state.dateRange.toDate),
  pii_download_consent: true,
  leadDifference: true,
  ...(state.leadMode && { lead_mode_id: getValueFrmMultiSelectList(state.leadMode, '_id') }),
  ...(state.leadStatus && { status: getValueFrmMultiSelectList(state.leadStatus, '_id') }),
  ...(isDownloadable(state) && { is_download: 1 }),
});
