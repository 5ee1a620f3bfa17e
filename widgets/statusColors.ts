import { Config } from '@/core/config';

type StatusColors = { background: string; text: string };

const plain: StatusColors = { background: '#EBEBEB', text: '#221816' };

const colored: { statuses: readonly string[]; colors: StatusColors }[] = [
  { statuses: [Config.HOT_ID], colors: { background: '#FCE5EB', text: '#DF003A' } },
  { statuses: [Config.COLD_ID], colors: { background: '#EBF2FF', text: '#00368F' } },
  { statuses: [Config.WARM_ID], colors: { background: '#FCF2E5', text: '#EA4510' } },
  { statuses: ['duplicate', 'appointment'], colors: { background: '#001151', text: '#FFFFFF' } },
  { statuses: [Config.NOT_YET_DECIDED_ID], colors: plain },
  {
    statuses: [Config.PREBOOKED_ID, Config.BOOKED_ID, Config.CONFIRMED_PREBOOKING_STATUS_ID],
    colors: { background: '#0098D9', text: '#FFFFFF' },
  },
  {
    statuses: [Config.LOST_ID, Config.CANCELLED_PREBOOKING_STATUS_ID],
    colors: { background: '#EA4510', text: '#FFFFFF' },
  },
  {
    statuses: [Config.INVOICE_ID, Config.DELIVERED, Config.ALLOTED_ID],
    colors: { background: '#001151', text: '#FFFFFF' },
  },
  {
    statuses: [Config.REQUEST_TO_REOPEN_ID, Config.REQ_LOST_ID, 'followup'],
    colors: { background: '#3E3A39', text: '#FFFFFF' },
  },
];

/** A lead's or pre-booking's colours by its status. Some ids are shared: the first match counts. */
export const statusColors = (status: string | undefined): StatusColors =>
  colored.find(({ statuses }) => status !== undefined && statuses.includes(status))?.colors ?? plain;
