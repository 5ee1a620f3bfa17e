import { Config } from '@/core/config';
import { handOverEnquiries, handOverPrebookings } from '@/features/leads/listHandOff';

// What the lists show when they are opened from the tab bar or the menu.

export const showOpenEnquiries = () => handOverEnquiries({ status: [...Config.OPEN_LEAD_STATUS_LIST] });

export const showPrebookings = () => handOverPrebookings({ prebooking_status: [Config.PREBOOKED_ID] });

export const showBookings = () => handOverPrebookings({ booking_status: [Config.BOOKED_ID] });
