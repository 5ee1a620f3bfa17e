import { Config } from '@/core/settings/config';
import { lightColors } from '@/widgets/theme/theme';

type StatusColors = { background: string; text: string };

const plain: StatusColors = { background: lightColors.lightGrey, text: lightColors.typographyDarkGrey };

const colored: { statuses: readonly string[]; colors: StatusColors }[] = [
  {
    statuses: [Config.HOT_ID],
    colors: { background: lightColors.lightPrimaryRed, text: lightColors.primaryRed },
  },
  { statuses: [Config.COLD_ID], colors: { background: lightColors.lightBlue, text: lightColors.darkBlue } },
  { statuses: [Config.WARM_ID], colors: { background: '#FCF2E5', text: lightColors.lightRed } },
  {
    statuses: ['duplicate', 'appointment'],
    colors: { background: lightColors.primary, text: lightColors.white },
  },
  { statuses: [Config.NOT_YET_DECIDED_ID], colors: plain },
  {
    statuses: [Config.PREBOOKED_ID, Config.BOOKED_ID, Config.CONFIRMED_PREBOOKING_STATUS_ID],
    colors: { background: lightColors.blue2, text: lightColors.white },
  },
  {
    statuses: [Config.LOST_ID, Config.CANCELLED_PREBOOKING_STATUS_ID],
    colors: { background: lightColors.lightRed, text: lightColors.white },
  },
  {
    statuses: [Config.INVOICE_ID, Config.DELIVERED, Config.ALLOTED_ID],
    colors: { background: lightColors.primary, text: lightColors.white },
  },
  {
    statuses: [Config.REQUEST_TO_REOPEN_ID, Config.REQ_LOST_ID, 'followup'],
    colors: { background: '#3E3A39', text: lightColors.white },
  },
];

/**
 * Returns the colours for the status of a lead or pre-booking. If several statuses in the table above have the same id,
 * the first one counts.
 */
export const statusColors = (status: string | undefined): StatusColors =>
  colored.find(({ statuses }) => status !== undefined && statuses.includes(status))?.colors ?? plain;
