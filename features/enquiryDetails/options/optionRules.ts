import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { type RemoteSettings } from '@/core/settings/settingTypes';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type EnquiryOption, type EnquiryOptionItem } from './optionEntries';

/** Whether the market allows something in a record's status. Without a list of statuses it does in all. */
export function checkIsEnabledFromGrowthBook(
  status: string | undefined,
  module: keyof RemoteSettings['CTA_BUTTONS_ENABLE_STATUS'],
): boolean {
  const allowed = getValueFromGrowthBook('CTA_BUTTONS_ENABLE_STATUS')[module] ?? [];
  return !status || allowed.length === 0 || allowed.includes(status);
}
const isOpen = ({ status = '' }: EnquiryRecord) => Config.OPEN_LEAD_STATUS_LIST.includes(status);
const isFresh = ({ followup_count = 0 }: EnquiryRecord) => followup_count <= 1;

/** What an entry needs besides the switch that it is named after. */
const conditions: Partial<Record<EnquiryOption, (enquiry: EnquiryRecord) => boolean>> = {
  ADD_ENQNUIRY_FOLLOWUP: isOpen,
  UPDATE_ENQUIRY: ({ status, prebooking_doc_id }) =>
    checkIsEnabledFromGrowthBook(status, 'UPDATE_ENQUIRY') && !prebooking_doc_id,
  CREATE_PREBOOKING: enquiry => isOn('PREBOOKING') && !enquiry.prebooking_doc_id && isOpen(enquiry),
  CMP_UPDATION_LINK: () => isOn('CMP'),
  TEST_DRIVE_FORM: ({ next_followup_stage_id }) =>
    isOn('ENABLE_TEST_DRIVE_DECLARATION_WITHOUT_NEXT_FOLLOWUP_AS_TEST_DRIVE') ||
    next_followup_stage_id === Config.TEST_DRIVE_ID,
  PREBOOKING_DETAILS: ({ prebooking_doc_id }) => Boolean(prebooking_doc_id),
  REASSIGN_ENQUIRY: ({ status }) => checkIsEnabledFromGrowthBook(status, 'REASSIGN_ENQUIRY'),
  NOT_INTRESTED_SHORTCUT: enquiry => isFresh(enquiry) && isOpen(enquiry),
  REQUEST_TO_LOST_SIMPLIFIED: isOpen,
  // Whoever comes back to a closed enquiry may still ask for a brochure.
  INTRESTED_SHORTCUT: isFresh,
};

function isVisible(module: EnquiryOption, enquiry: EnquiryRecord): boolean {
  const isAllowed = isOn(module === 'PREBOOKING_DETAILS' ? 'PREBOOKING' : module);
  return isAllowed && (conditions[module]?.(enquiry) ?? true);
}

type OptionQuestion = {
  optionDialogData: EnquiryOptionItem[];
  enquiryDetails: EnquiryRecord;
  /** Whether the buttons are wanted, too. */
  isShortCutOption?: boolean;
};

/** What can be done with an enquiry now: in the menu, and as buttons. */
export function configureVisibilityForOptionDialogData({
  optionDialogData,
  enquiryDetails,
  isShortCutOption = false,
}: OptionQuestion): { optionData: EnquiryOptionItem[]; sortcutData: EnquiryOptionItem[] } {
  const visible = optionDialogData.filter(({ module }) => isVisible(module, enquiryDetails));
  return {
    optionData: visible.filter(entry => !entry.isOutOfCTA),
    sortcutData: isShortCutOption ? visible.filter(entry => entry.isOutOfCTA) : [],
  };
}
