import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { type CountAction } from '@/features/dashboard/figures/figureReducers';
import { type HomeFigure } from '@/features/dashboard/figures/homeFigures';
import { periodOfDay } from '@/features/dashboard/periods';
import { openEnquiries, openPrebookings } from '@/features/leads/listHandOff';
import { type TextKey } from '@/i18n/i18n';
import { type ExpoIconType } from '@/widgets/theme/ExpoIcons';

export type FollowupCard = {
  testID: string;
  title: TextKey;
  icon: { iconType: ExpoIconType; iconName: string };
  due: HomeFigure;
  done: CountAction['type'];
  /** Opens the list of the follow-ups that are due on the day. */
  open: (day: Date) => void;
};

export const enquiryCard: FollowupCard = {
  testID: 'dashboard-enquiry-followup-due-vs-done',
  title: 'dashboard.headings.enquiryFollowup',
  icon: { iconType: 'FontAwesome', iconName: 'address-card-o' },
  due: 'DUE_ON_DAY',
  done: 'FOLLOWUP_DONE',
  open: day =>
    openEnquiries({ followup_due_data: ['1'], status: [...Config.OPEN_LEAD_STATUS_LIST] }, periodOfDay(day)),
};

export const prebookingCard = (): FollowupCard => ({
  testID: 'dashboard-prebooking-followup-due-vs-done',
  title: isOn('DMS') ? 'dashboard.headings.bookingFollowup' : 'dashboard.headings.prebookingFollowup',
  icon: { iconType: 'FontAwesome5', iconName: 'car-alt' },
  due: 'PREBOOKING_FOLLOWUP_DUE',
  done: 'PREBOOKING_FOLLOWUP_DONE',
  open(day) {
    const { status = [] } = getValueFromGrowthBook('DASHBOARD_PREBOOKING_FOLLOWUP_DUE_STATUS_PAYLOAD');
    openPrebookings('/prebooking', { followup_due_data: ['1'], prebooking_status: status }, periodOfDay(day));
  },
});
