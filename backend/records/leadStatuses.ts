import { day } from './days';

type Status = { id: string; name: string };

/**
 * Statuses of leads and pre-bookings. Don't change their ids, because the app contains them, too. Lists that are sorted
 * by status use the order of this list.
 */
export const statuses = {
  hot: { id: '1668585610133', name: 'Hot' },
  warm: { id: '1663751788908', name: 'Warm' },
  cold: { id: '1663751808461', name: 'Cold' },
  undecided: { id: '1715149417691', name: 'Not Yet Decided' },
  atBank: { id: '1683869513048', name: 'Bank Application In Process' },
  bankApproved: { id: '1683869487111', name: 'Bank Approved' },
  prebooked: { id: '1666170537945', name: 'Pre-Booked' },
  confirmed: { id: '1674458174567', name: 'Pre-Booking Confirmed' },
  booked: { id: '1686136063569', name: 'Booked' },
  allotted: { id: '1724664112886', name: 'Allotted' },
  invoiced: { id: '1686135978562', name: 'Invoiced' },
  delivered: { id: '1686136110175', name: 'Delivered' },
  prebookingCancelled: { id: '1674458154354', name: 'Pre-Booking Cancelled' },
  prebookingExpired: { id: '1779082699091', name: 'Pre-Booking Expired' },
  lossRequested: { id: '1663751859054', name: 'Request To Lost' },
  reopeningRequested: { id: '1728070198711', name: 'Request To Reopen' },
  lost: { id: '1663751902427', name: 'Lost' },
  dropped: { id: '1719578602058', name: 'Dropped' },
} satisfies Record<string, Status>;

export type StatusKey = keyof typeof statuses;

const all: Status[] = Object.values(statuses);

export const openStatuses: StatusKey[] = ['hot', 'warm', 'cold', 'undecided', 'atBank', 'bankApproved'];
export const prebookingStatuses: StatusKey[] = [
  'prebooked',
  'confirmed',
  'prebookingCancelled',
  'prebookingExpired',
];
export const bookingStatuses: StatusKey[] = ['booked', 'allotted', 'invoiced', 'delivered'];

/** Returns the first status of a new lead. The sooner the customer wants to buy, the "hotter" the lead. */
export const statusByDate = (purchase: string): Status =>
  purchase <= day(30) ? statuses.hot : purchase <= day(60) ? statuses.warm : statuses.cold;

export const findStatus = (id: string): Status | undefined => all.find(status => status.id === id);
export const statusRank = (id: string): number => all.findIndex(status => status.id === id);
export const isOpen = (id: string): boolean => openStatuses.some(key => statuses[key].id === id);
