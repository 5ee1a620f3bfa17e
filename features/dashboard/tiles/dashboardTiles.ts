import { getUserDesignation } from '@/core/people/people';
import { Config } from '@/core/settings/config';
import { type FeatureGateId } from '@/core/settings/featureGates';
import { isOn } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { type CountAction } from '@/features/dashboard/figures/figureReducers';
import { periodOfDay } from '@/features/dashboard/periods';
import { openEnquiries, openPrebookings } from '@/features/leads/listHandOff';
import { type TextKey } from '@/i18n/i18n';
import { type ExpoIconType } from '@/widgets/theme/ExpoIcons';

type Icon = { iconType: ExpoIconType; iconName: string };

export type DashboardTile = {
  figure: CountAction['type'];
  title: TextKey;
  icon: Icon;
  designations: string[];
  /** The tile is shown only if all these switches are on. */
  flags: SwitchKey[];
  gate: FeatureGateId;
  testID: string;
  onPress: () => void;
};

const card: Icon = { iconType: 'FontAwesome', iconName: 'address-card-o' };
const car: Icon = { iconType: 'FontAwesome5', iconName: 'car-alt' };

const executives: string[] = [Config.SALES_EXECUTIVE_DESIGNATION_CODE];
const managers: string[] = [
  Config.TEAM_LEADER_DESIGNATION_CODE,
  Config.SHOW_ROOM_MANAGER_DESIGNATION_CODE,
  Config.GENERAL_MANAGER_DESIGNATION_CODE,
];
const everyone = [...executives, ...managers];
const open = [...Config.OPEN_LEAD_STATUS_LIST];

const tiles: DashboardTile[] = [
  {
    figure: 'REQUEST_TO_LOST',
    title: 'dashboard.actions.requestToLost',
    icon: card,
    designations: managers,
    flags: ['REQUEST_TO_LOST_ON_DASHBOARD'],
    gate: 'DASHBOARD-REQUEST-TO-LOST',
    testID: 'dashboard-request-to-lost',
    onPress: () => openEnquiries({ status: [Config.REQ_LOST_ID] }),
  },
  {
    figure: 'PENDING_PREBOOKING',
    title: 'dashboard.actions.pendingPrebooking',
    icon: car,
    designations: everyone,
    flags: ['PREBOOKING', 'PENDING_PREBOOKING_ON_DASHBOARD'],
    gate: 'DASHBOARD-PENDING-PREBOOKING',
    testID: 'dashboard-pending-prebooking',
    onPress: () => openPrebookings('/prebooking', { prebooking_status: [Config.PREBOOKED_ID] }),
  },
  {
    figure: 'REQUEST_TO_REOPEN',
    title: 'dashboard.actions.requestToReopen',
    icon: card,
    designations: managers,
    flags: [],
    gate: 'DASHBOARD-REQUEST-TO-REOPEN',
    testID: 'dashboard-request-to-reopen',
    onPress: () => openEnquiries({ status: [Config.REQUEST_TO_REOPEN_ID] }),
  },
  {
    figure: 'UNPROCESSED_LEADS',
    title: 'dashboard.actions.unprocessLead',
    icon: card,
    designations: everyone,
    flags: [],
    gate: 'DASHBOARD-UNPROCESSED-LEADS',
    testID: 'dashboard-unprocess-lead',
    onPress: () => openEnquiries({ unProcessLead: ['1'], status: open }),
  },
  {
    figure: 'OPEN_ENQUIRY',
    title: 'dashboard.actions.activeEnquiries',
    icon: card,
    designations: everyone,
    flags: ['OPEN_ENQURIES'],
    gate: 'DASHBOARD-OPEN-ENQUIRIES',
    testID: 'dashboard-open-enquiries',
    onPress: () => openEnquiries({ status: open }),
  },
  {
    figure: 'FOLLOWUP_DUE',
    title: 'dashboard.actions.followupDue',
    icon: card,
    designations: executives,
    flags: ['ENQUIRY_FOLLOWUP_DUE_DISABLER'],
    gate: 'DASHBOARD-FOLLOWUP-DUE',
    testID: 'dashboard-open-enquiry-followup-due',
    onPress: () => openEnquiries({ followup_due_data: ['1'], status: open }, periodOfDay(new Date())),
  },
  {
    figure: 'PENDING_BOOKING',
    title: 'dashboard.actions.pendingBooking',
    icon: card,
    designations: everyone,
    flags: ['CREATE_BOOKING'],
    gate: 'DASHBOARD-PENDING-BOOKINGS',
    testID: 'dashboard-pending-bookings',
    onPress: () => openPrebookings('/booking', { booking_status: [Config.BOOKED_ID] }),
  },
  {
    figure: 'INVOICED',
    title: 'dashboard.actions.pendingDeliveries',
    icon: car,
    designations: everyone,
    flags: ['CREATE_BOOKING'],
    gate: 'DASHBOARD-PENDING-DELIVERIES',
    testID: 'dashboard-pending-delivery',
    onPress: () => openPrebookings('/booking', { booking_status: [Config.INVOICE_ID] }),
  },
  {
    figure: 'DELIVERED',
    title: 'dashboard.actions.delivered',
    icon: card,
    designations: everyone,
    flags: ['CREATE_BOOKING'],
    gate: 'DASHBOARD-DELIVERED',
    testID: 'dashboard-delivered',
    onPress: () => openPrebookings('/booking', { booking_status: [Config.DELIVERED] }),
  },
];

/** Returns the tiles that the signed-in user sees, in the order of the screen. */
export const tilesOfUser = () =>
  tiles.filter(({ designations, flags }) => designations.includes(getUserDesignation()) && flags.every(isOn));
