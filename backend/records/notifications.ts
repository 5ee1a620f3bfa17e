import { randomUUID } from 'node:crypto';
import { moment, now } from './days';
import { type Lead } from './leads';
import { type Person } from './people';
import { type NotificationRow } from '@/services/zep/notifications';

/** What notifications are about; each opens another page of the app. */
export const notificationKinds = {
  enquirydetails: 'Enquiry',
  preBookingDetail: 'Pre-Booking',
  'requestToLost-Reminder': 'Request To Lost',
  dailyRoaster: 'Team Attendance',
};

export type Notification = NotificationRow & {
  /** Whose it is. */
  userName: string;
  outlet_id: string;
  dlra_module: keyof typeof notificationKinds;
  title: string;
  description: string;
  created_on: string;
  is_read: 0 | 1;
};

type News = Pick<Notification, 'dlra_module' | 'title' | 'description'> & { lead_id?: string };

export function notify(notifications: Notification[], { userName }: Person, outlet: string, news: News) {
  notifications.unshift({
    ...news,
    _id: randomUUID(),
    userName,
    outlet_id: outlet,
    created_on: now(),
    is_read: 0,
  });
}

/** Everyone's latest leads, some already read. */
export function createNotifications(people: Person[], leads: Lead[]): Notification[] {
  return people.flatMap(person =>
    leads
      .filter(lead => lead.owner_id.endsWith(`-${person.code}`) || person.designation !== 'SE')
      .slice(0, 27)
      .map((lead, at): Notification => ({
        _id: `${person.code}notification${at}`,
        userName: person.userName,
        outlet_id: lead.outlet_id,
        dlra_module: 'enquirydetails',
        lead_id: lead._id,
        title: at % 3 ? 'Follow-up due' : 'New enquiry for you',
        description: `${lead.first_name} ${lead.last_name}, ${lead.model ?? ''} (${lead.enquiry_id})`,
        created_on: moment(-(at >> 2), `0${9 - (at % 4)}:15`),
        is_read: at < 4 ? 0 : 1,
      })),
  );
}
