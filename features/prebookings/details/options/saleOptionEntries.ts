import { type PrebookingScreen } from '@/features/prebookings/list/prebookingSource';
import { t, type TextKey } from '@/i18n/i18n';
import { type OptionDialogItem } from '@/widgets/options/optionDialogItem';
import { type SvgIconName } from '@/widgets/theme/SvgIcon';

/** An action that is possible with a pre-booking or a booking. */
export type PrebookingOption =
  | 'ADD_FOLLOWUP_PREBOOKING'
  | 'UPDATE_PREBOOKING'
  | 'PREBOOKING_SHARE_BROCHURE'
  | 'FOLLOWUP_HISTORY'
  | 'SEND_PERFORMA'
  | 'ENQUIRY_DETAILS'
  | 'EDIT_BOOKING'
  | 'EDIT_INVOICE'
  | 'EDIT_DELIVERY'
  | 'DOWNLOAD_CONTRACT'
  | 'DOWNLOAD_INVOICE';

type Row = [module: PrebookingOption, label: TextKey, icon: SvgIconName];

const proforma: Row = [
  'SEND_PERFORMA',
  'enquiryDetailsthreeDotButton.headings.sendProformaInvoice',
  'SendBrochure',
];

const rows: Record<PrebookingScreen, Row[]> = {
  PREBOOKING: [
    ['ADD_FOLLOWUP_PREBOOKING', 'enquiryDetailsthreeDotButton.headings.addNewFollowUp', 'RefreshIcon'],
    ['UPDATE_PREBOOKING', 'enquiryDetailsthreeDotButton.headings.editPrebooking', 'Edit'],
    ['PREBOOKING_SHARE_BROCHURE', 'enquiryDetailsthreeDotButton.headings.sendBrochure', 'SendBrochure'],
    ['FOLLOWUP_HISTORY', 'enquiryDetailsthreeDotButton.headings.viewFollowUpHistory', 'History'],
    proforma,
    ['ENQUIRY_DETAILS', 'enquiryDetailsthreeDotButton.headings.enquiryDetails', 'RestorePage'],
  ],
  BOOKING: [
    ['EDIT_BOOKING', 'enquiryDetailsthreeDotButton.headings.editBooking', 'Edit'],
    ['EDIT_INVOICE', 'enquiryDetailsthreeDotButton.headings.editInvoice', 'Edit'],
    ['EDIT_DELIVERY', 'enquiryDetailsthreeDotButton.headings.editDelivery', 'Edit'],
    proforma,
    ['DOWNLOAD_CONTRACT', 'enquiryDetailsthreeDotButton.headings.downloadContract', 'SendBrochure'],
    ['DOWNLOAD_INVOICE', 'enquiryDetailsthreeDotButton.headings.downloadInvoice', 'SendBrochure'],
  ],
};

export const optionEntries = (screen: PrebookingScreen): OptionDialogItem<PrebookingOption>[] =>
  rows[screen].map(([module, label, icon]) => ({
    label: t(label),
    module,
    isOutOfCTA: false,
    isDisable: false,
    testID: `prebooking-option-${module}`,
    icon,
    group: '',
  }));
