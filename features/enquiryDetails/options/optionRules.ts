import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { isAllowed } from '@/features/leads/allowedActions';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type EnquiryOption, type EnquiryOptionItem } from './optionEntries';

const isFresh = ({ followup_count = 0 }: EnquiryRecord) => followup_count <= 1;

/**
 * Further conditions for showing a menu entry. The entry's setting must also be on, and the enquiry must allow the
 * action.
 */
const conditions: Partial<Record<EnquiryOption, (enquiry: EnquiryRecord) => boolean>> = {
  CREATE_PREBOOKING: () => isOn('PREBOOKING'),
  CMP_UPDATION_LINK: () => isOn('CMP'),
  TEST_DRIVE_FORM: ({ next_followup_stage_id }) =>
    isOn('ENABLE_TEST_DRIVE_DECLARATION_WITHOUT_NEXT_FOLLOWUP_AS_TEST_DRIVE') ||
    next_followup_stage_id === Config.TEST_DRIVE_ID,
  PREBOOKING_DETAILS: ({ prebooking_doc_id }) => Boolean(prebooking_doc_id),
  NOT_INTRESTED_SHORTCUT: isFresh,
  // The shortcut that sends brochures is also shown for closed enquiries, because a customer who comes back may still
  // ask for a brochure.
  INTRESTED_SHORTCUT: isFresh,
};

function isVisible(module: EnquiryOption, enquiry: EnquiryRecord): boolean {
  const isSwitchedOn = isOn(module === 'PREBOOKING_DETAILS' ? 'PREBOOKING' : module);
  // "Create Booking" is always shown. If the enquiry has a pre-booking, a tap explains why it can't be booked here.
  const isPossible = module === 'CREATE_BOOKING' || isAllowed(module, enquiry);
  return isSwitchedOn && isPossible && (conditions[module]?.(enquiry) ?? true);
}

type OptionQuestion = {
  optionDialogData: EnquiryOptionItem[];
  enquiryDetails: EnquiryRecord;
  /** Whether to return the shortcut buttons in addition to the menu entries */
  isShortCutOption?: boolean;
};

/** Returns the actions that are currently possible for an enquiry, as menu entries and as shortcut buttons. */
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
