import { type Href, router } from 'expo-router';
import { Config } from '@/core/settings/config';
import { type FeatureGateId, isFeatureDisabled } from '@/core/settings/featureGates';
import { reloadNotificationList } from '@/core/store/app';
import { store } from '@/core/store/store';
import { openEnquiries } from '@/features/leads/listHandOff';

/** What a notification is about. Push notifications and the app's own list use the same fields. */
export type PushNotificationData = {
  leadId?: string;
  lead_id?: string;
  prebooking_id?: string;
  /** Identifies the screen to open */
  dlra_module?: string;
};

type Subject = { enquiryId?: string; prebookingId?: string };

function open(href: Href, gate?: FeatureGateId) {
  if (!gate || !isFeatureDisabled(gate)) return router.push(href);
  // The screen is locked, so show the dashboard. `navigate` doesn't open a second dashboard if the notification has
  // just started the app.
  router.navigate('/(protectedTab)/(drawer)/(tabs)/dashboard');
}

function openNotificationList() {
  store.dispatch(reloadNotificationList());
  open('/(protectedStack)/notification', 'DASHBOARD-HEADER-NOTIFICATION-BELL');
}

function openEnquiry({ enquiryId: id }: Subject) {
  if (!id) return openNotificationList();
  open({ pathname: '/(protectedStack)/enquiry-details/[id]', params: { id } });
}

function openPrebooking({ prebookingId: id }: Subject) {
  if (!id) return openNotificationList();
  open({ pathname: '/(protectedStack)/prebooking-details/[id]', params: { id } }, 'DRAWER-PREBOOKING');
}

function openBooking({ prebookingId: id }: Subject) {
  if (!id) return openNotificationList();
  router.navigate({ pathname: '/(protectedStack)/booking-details/[id]', params: { id } });
}

function openFollowupHistory({ enquiryId }: Subject) {
  if (!enquiryId) return openNotificationList();
  open({ pathname: '/(protectedStack)/followup-history', params: { enquiryId, from: 'ENQUIRY' } });
}

const openPotentialLeads = () => open('/(protectedStack)/potential-leads');

const targets = new Map<string | undefined, (subject: Subject) => void>([
  ['potentialLeads', openPotentialLeads],
  ['bulkLeadUpload-Potential', openPotentialLeads],
  ['dailyRoaster', () => open('/(protectedStack)/daily-roaster', 'DRAWER-DAILY-ROASTER')],
  ['viewPerformance', () => open('/(protectedStack)/view-performance', 'DRAWER-VIEW-PERFORMANCE')],
  ['enquirydetails', openEnquiry],
  ['followupModule', openEnquiry],
  ['preBookingDetail', openPrebooking],
  ['leadReassignment', openPrebooking],
  ['followuphistory', openFollowupHistory],
  ['requestToLost-Reminder', () => openEnquiries({ status: [Config.REQ_LOST_ID] })],
  ['bookingDetail', openBooking],
  ['lead_allocation_config', () => open('/(protectedStack)/smart-lead-assignment')],
  ['lead_scoring_config', () => open('/(protectedStack)/lead-score-settings')],
]);

/**
 * Opens the record or the screen that a notification is about. If the screen is unknown, a push notification opens the
 * list of notifications, and a tap on a notification in that list does nothing.
 */
export function handleNotificationNavigation(
  data: PushNotificationData | undefined,
  source: 'PUSH_NOTIFICATION' | 'NOTIFICATION_SCREEN' = 'PUSH_NOTIFICATION',
) {
  if (!data) return openNotificationList();
  const openTarget = targets.get(data.dlra_module);
  if (openTarget) {
    openTarget({ enquiryId: data.leadId || data.lead_id, prebookingId: data.prebooking_id });
  } else if (source !== 'NOTIFICATION_SCREEN') {
    openNotificationList();
  }
}
