import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { type DashboardData } from '@/core/store/dashboardScreen';
import { openEnquiries, openPrebookings } from '@/features/leads/listHandOff';
import { periodOfDay } from '@/features/dashboard/periods';
import { type TextKey } from '@/i18n/i18n';
import { type ExpoIconType } from '@/widgets/theme/ExpoIcons';

export type FollowupCard = {
  testID: string;
  title: TextKey;
  icon: { iconType: ExpoIconType; iconName: string };
  due: number;
  done: number;
  /** Opens the list of what is due on the day. */
  onPress: () => void;
};

const enquiryCard = (day: Date, due: number, done: number): FollowupCard => ({
  testID: 'dashboard-enquiry-followup-due-vs-done',
  title: 'dashboard.headings.enquiryFollowup',
  icon: { iconType: 'FontAwesome', iconName: 'address-card-o' },
  due,
  done,
  onPress: () =>
    openEnquiries({ followup_due_data: ['1'], status: [...Config.OPEN_LEAD_STATUS_LIST] }, periodOfDay(day)),
});

const prebookingCard = (day: Date, due: number, done: number): FollowupCard => ({
  testID: 'dashboard-prebooking-followup-due-vs-done',
  title: isFeatureEnabledGrowthBook('DMS')
    ? 'dashboard.headings.bookingFollowup'
    : 'dashboard.headings.prebookingFollowup',
  icon: { iconType: 'FontAwesome5', iconName: 'car-alt' },
  due,
  done,
  onPress() {
    const { status = [] } = getValueFromGrowthBook('DASHBOARD_PREBOOKING_FOLLOWUP_DUE_STATUS_PAYLOAD');
    openPrebookings('/prebooking', { followup_due_data: ['1'], prebooking_status: status }, periodOfDay(day));
  },
});

export function followupCards(day: Date, dueOnDay: number, data: DashboardData): FollowupCard[] {
  const cards: FollowupCard[] = [];
  if (isFeatureEnabledGrowthBook('ENQUIRY_FOLLOWUP_DUE_VS_DONE')) {
    cards.push(enquiryCard(day, dueOnDay, data.enquiryFollowupDone));
  }
  if (isFeatureEnabledGrowthBook('PRE_BOOKING_FOLLOWUP_DUE_VS_DONE')) {
    cards.push(prebookingCard(day, data.prebookingFollowupDue, data.prebookingFollowupDone));
  }
  return cards;
}
