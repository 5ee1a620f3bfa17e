import { type EventRow } from '@/services/masters/events';
import { ownMaker } from './catalogue';
import { day } from './days';

export type Event = EventRow & {
  type: string;
  status: number;
  dealerCode: string[];
  startDate: string;
  endDate: string;
  inquiryDate: string;
  createdBy: string;
  manufacturerCode?: string;
  cancelRemarks?: string;
};

const bothOutlets = ['7001001', '7001002'];

const event = (
  code: string,
  name: string,
  type: string,
  createdBy: 'Dealer' | 'Distributor',
  [start, end]: [number, number],
  status: 1 | 2 = 1,
): Event => ({
  code,
  name,
  type,
  status,
  createdBy,
  dealerCode: bothOutlets,
  manufacturerCode: ownMaker,
  addressLevel1: ['dki-jakarta'],
  startDate: day(start),
  endDate: day(end),
  inquiryDate: day(end + 14),
});

/** Districts in which events are planned. There are enough to fill more than one page of the event list. */
const plannedPlaces = [
  'Menteng',
  'Tebet',
  'Kemang',
  'Cikini',
  'Sanur',
  'Dago',
  'Serpong',
  'Bekasi',
  'Bogor',
  'Sunter',
];

export const createEvents = (): Event[] => [
  event('EVT2601', 'Senayan Weekend Exhibition', '1', 'Dealer', [-3, 4]),
  event('EVT2602', 'Elang Test Drive Days', '2', 'Distributor', [-10, 20]),
  event('EVT2603', 'Karvon at Car Free Day', '3', 'Dealer', [5, 5]),
  event('EVT2588', 'Dago Mall Exhibition', '1', 'Dealer', [-40, -33]),
  event('EVT2590', 'Loyal Customer Night', '3', 'Dealer', [-5, -5], 2),
  {
    ...event('EVT2604', 'Two Provinces Road Show', '2', 'Dealer', [8, 12]),
    addressLevel1: ['dki-jakarta', 'jawa-barat'],
  },
  // The type "9" of this event is missing from the list of event types, so that testers can see this case.
  event('EVT2605', 'Radio Quiz', '9', 'Dealer', [9, 9]),
  ...plannedPlaces.map((place, index) =>
    event(`EVT26${10 + index}`, `${place} Exhibition`, '1', 'Dealer', [14 + 7 * index, 15 + 7 * index]),
  ),
];
