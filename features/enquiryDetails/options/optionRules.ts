import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { isAllowed } from '@/features/leads/allowedActions';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type EnquiryOption, type EnquiryOptionItem } from './optionEntries';

const isFresh = ({ followup_count = 0 }: EnquiryRecord) => followup_count <= 1;

/** What an entry needs besides the switch that it is named after, and an enquiry with which the action is allowed. */
const conditions: Partial<Record<EnquiryOption, (enquiry: EnquiryRecord) => boolean>> = {
  CREATE_PREBOOKING: () => isOn('PREBOOKING'),
  CMP_UPDATION_LINK: () => isOn('CMP'),
  TEST_DRIVE_FORM: ({ next_followup_stage_id }) =>
    isOn('ENABLE_TEST_DRIVE_DECLARATION_WITHOUT_NEXT_FOLLOWUP_AS_TEST_DRIVE') ||
    next_followup_stage_id === Config.TEST_DRIVE_ID,
  PREBOOKING_DETAILS: ({ prebooking_doc_id }) => Boolean(prebooking_doc_id),
  NOT_INTRESTED_SHORTCUT: isFresh,
  // Whoever comes back to a closed enquiry may still ask for a brochure.
  INTRESTED_SHORTCUT: isFresh,
};

function isVisible(module: EnquiryOption, enquiry: EnquiryRecord): boolean {
  const isSwitchedOn = isOn(module === 'PREBOOKING_DETAILS' ? 'PREBOOKING' : module);
  return isSwitchedOn && isAllowed(module, enquiry) && (conditions[module]?.(enquiry) ?? true);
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
