import { isOn } from '@/core/settings/remoteSettings';
import { type SortByOption } from '@/features/leads/controls/SortByModalV2';
import { type LeadSortKey } from '@/features/leads/query/sortOrders';
import { t } from '@/i18n/i18n';

export const enquirySortOptions = (): SortByOption<LeadSortKey>[] => [
  {
    key: 'ENQUIRY',
    label: t('enquiryList.actions.enquiryCreatedDate'),
    testID: 'enquiry-created-date',
  },
  { key: 'STATUS', label: t('enquiryList.actions.status'), testID: 'status' },
  {
    key: 'FOLLOWUP',
    label: t('enquiryList.actions.followupPlannedDate'),
    testID: 'followup-planned-date',
  },
  { key: 'NO_OF_FOLLOWUPS', label: t('enquiryList.actions.noOfFollowUp'), testID: 'no-of-followup' },
  {
    key: 'LEAD_SCORE',
    label: t('enquiryList.actions.leadScore'),
    testID: 'lead-score',
    isHidden: !isOn('ENQUIRY_DETAILS_LEAD_SCORE_SECTION'),
  },
];
