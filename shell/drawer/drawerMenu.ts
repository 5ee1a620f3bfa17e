import { type Href } from 'expo-router';
import { isWeb } from '@/core/settings/build';
import { type FeatureGateId, isFeatureDisabled } from '@/core/settings/featureGates';
import { isOn } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { t, type TextKey } from '@/i18n/i18n';
import { type SharedPath } from '@/shell/navigation/routeTable';
import { type ExpoIconType } from '@/widgets/theme/ExpoIcons';

type Entry = {
  key: string;
  title: TextKey | { fixed: string };
  icon: [ExpoIconType, string];
  /**
   * The path of the feature that the entry opens. `getDrawerMenu` turns it into the full route: the web build shows the
   * feature beside the open drawer, a phone shows it on the full screen.
   */
  path?: SharedPath;
  /** The full route, for entries that don't open a feature */
  route?: Href;
  /** The entry is shown only if all of these features are switched on. */
  flags?: SwitchKey[];
  gate?: FeatureGateId;
};

export type DrawerMenuItem = {
  key: string;
  title: string;
  iconType: ExpoIconType;
  iconName: string;
  navigation?: Href;
  isDisable: boolean;
};

const phoneEntries: Entry[] = [
  {
    key: 'MY_ACCOUNT',
    title: 'common.topheaders.myAccount',
    icon: ['MaterialCommunityIcons', 'account-outline'],
    path: 'my-account',
    gate: 'DRAWER-MY-ACCOUNT',
  },
  {
    key: 'DRAFT',
    title: 'common.topheaders.draft',
    icon: ['MaterialCommunityIcons', 'file-document-edit-outline'],
    path: 'draft',
    flags: ['DRAFT'],
  },
  {
    key: 'DAILY_ROASTER',
    title: 'common.topheaders.dailyRoaster',
    icon: ['MaterialCommunityIcons', 'clipboard-account-outline'],
    path: 'daily-roaster',
    flags: ['DAILY_ROASTER'],
    gate: 'DRAWER-DAILY-ROASTER',
  },
  {
    key: 'VIEW_PERFORMANCE',
    title: 'common.topheaders.viewPerformance',
    icon: ['MaterialCommunityIcons', 'chart-line'],
    path: 'view-performance',
    flags: ['VIEW_PERFORMANCE'],
    gate: 'DRAWER-VIEW-PERFORMANCE',
  },
  {
    key: 'BOOKING',
    title: 'common.topheaders.bookingDetails',
    icon: ['MaterialCommunityIcons', 'calendar-check-outline'],
    route: '/(protectedTab)/(drawer)/booking',
    flags: ['CREATE_BOOKING'],
    gate: 'DRAWER-BOOKING',
  },
  {
    key: 'EMI_CALCULATOR',
    title: 'common.topheaders.emiCalculator',
    icon: ['MaterialCommunityIcons', 'calculator-variant-outline'],
    path: 'emi-calculator',
    flags: ['EMI_CALCULATOR'],
    gate: 'DRAWER-EMI-CALCULATOR',
  },
  {
    key: 'EVENT',
    title: 'common.topheaders.event',
    icon: ['MaterialCommunityIcons', 'calendar-star'],
    path: 'event',
    flags: ['EVENT'],
    gate: 'DRAWER-EVENT',
  },
  {
    key: 'DEFINE_TARGETS',
    title: 'common.topheaders.defineTargets',
    icon: ['MaterialCommunityIcons', 'bullseye-arrow'],
    path: 'define-targets',
    flags: ['DEFINE_TARGETS'],
    gate: 'DRAWER-DEFINE-TARGETS',
  },
  {
    key: 'HIGH_FIVES',
    title: 'common.topheaders.highFives',
    icon: ['MaterialCommunityIcons', 'hand-clap'],
    path: 'high-fives',
    flags: ['HIGH_FIVES'],
    gate: 'DRAWER-HIGH-FIVES',
  },
  {
    key: 'DMS_STOCKS',
    title: 'common.topheaders.vehicleStock',
    icon: ['MaterialCommunityIcons', 'car-multiple'],
    path: 'dms-stocks',
    flags: ['DMS_STOCK'],
    gate: 'DRAWER-DMS-STOCKS',
  },
  {
    key: 'POTENTIAL_LEADS',
    title: 'common.topheaders.potentialLeads',
    icon: ['MaterialCommunityIcons', 'account-search-outline'],
    path: 'potential-leads',
    flags: ['POTENTIAL_LEADS'],
    gate: 'DRAWER-POTENTIAL-LEADS',
  },
  {
    key: 'LEAD_ALLOCATION',
    title: 'common.topheaders.leadAllocation',
    icon: ['MaterialCommunityIcons', 'account-switch-outline'],
    path: 'lead-allocation',
    flags: ['LEAD_ALLOCATION'],
    gate: 'DRAWER-LEAD-ALLOCATION',
  },
  {
    key: 'SMART_LEAD_ASSIGNMENT',
    title: { fixed: 'Smart Lead Assignment' },
    icon: ['MaterialCommunityIcons', 'auto-fix'],
    path: 'smart-lead-assignment',
    flags: ['SMART_LEAD_ASSIGNMENT'],
  },
  {
    key: 'ASSIGN_REASSIGN_LEADS',
    title: 'common.topheaders.assignReassignLeads',
    icon: ['MaterialCommunityIcons', 'account-arrow-right-outline'],
    path: 'assign-reassign-leads',
    flags: ['ASSIGN_REASSIGN_LEADS'],
    gate: 'DRAWER-ASSIGN-REASSIGN-LEADS',
  },
  {
    key: 'REQUEST_TO_LOST_LEADS',
    title: 'common.topheaders.requestToLostLeads',
    icon: ['MaterialCommunityIcons', 'account-cancel-outline'],
    path: 'request-to-lost-leads',
    flags: ['REQUEST_TO_LOST_LEADS'],
    gate: 'DRAWER-REQUEST-TO-LOST-LEADS',
  },
  {
    key: 'VAP',
    title: 'common.topheaders.vap',
    icon: ['MaterialCommunityIcons', 'open-in-new'],
    flags: ['VAP'],
    gate: 'DRAWER-VAP',
  },
  {
    key: 'SETTING',
    title: 'common.topheaders.settings',
    icon: ['MaterialCommunityIcons', 'cog-outline'],
    path: 'setting',
    flags: ['DRAWER_SETTING'],
    gate: 'DRAWER-SETTING',
  },
  {
    key: 'LEAD_SCORE_SETTINGS',
    title: 'common.topheaders.leadScoreSettings',
    icon: ['MaterialCommunityIcons', 'speedometer'],
    path: 'lead-score-settings',
    flags: ['ENQUIRY_DETAILS_LEAD_SCORE_SECTION', 'LEAD_SCORE_SETTINGS'],
    gate: 'DRAWER-LEAD-SCORE-SETTINGS',
  },
  {
    key: 'EXPORT_LEADS',
    title: 'exportLeads.headings.exportLeads',
    icon: ['MaterialCommunityIcons', 'file-export-outline'],
    path: 'export-leads',
    flags: ['EXPORT_LEADS'],
  },
  {
    key: 'LOGOUT',
    title: 'common.topheaders.logout',
    icon: ['MaterialCommunityIcons', 'logout'],
    gate: 'DRAWER-LOGOUT',
  },
];

/**
 * The first entries of the web build's drawer, which replaces the phone's tab bar. Of these entries, the phone's drawer
 * contains only "BOOKING".
 */
const webOnlyEntries: Entry[] = [
  {
    key: 'DASHBOARD',
    title: 'common.topheaders.dashboard',
    icon: ['MaterialCommunityIcons', 'view-dashboard'],
    route: '/(protectedTab)/(drawer)/(tabs)/dashboard',
    gate: 'DRAWER-DASHBOARD',
  },
  {
    key: 'NOTIFICATIONS',
    title: 'common.topheaders.notifications',
    icon: ['Ionicons', 'notifications-outline'],
    path: 'notification',
    gate: 'DRAWER-NOTIFICATIONS',
  },
  {
    key: 'ENQUIRIES',
    title: 'common.bottomHeaders.enquiry',
    icon: ['FontAwesome6', 'address-card'],
    route: '/(protectedTab)/(drawer)/(tabs)/enquiry',
    gate: 'DRAWER-ENQUIRIES',
  },
  {
    key: 'CREATE_ENQUIRY',
    title: 'common.topheaders.createEnquiry',
    icon: ['Ionicons', 'add-outline'],
    path: 'create-enquiry',
    flags: ['CREATE_ENQUIRY'],
    gate: 'DRAWER-CREATE-ENQUIRY',
  },
  {
    key: 'PREBOOKING',
    title: 'common.bottomHeaders.prebooking',
    icon: ['MaterialIcons', 'car-crash'],
    route: '/(protectedTab)/(drawer)/(tabs)/prebooking',
    flags: ['PREBOOKING'],
    gate: 'DRAWER-PREBOOKING',
  },
  {
    key: 'BOOKING',
    title: 'common.topheaders.bookingDetails',
    icon: ['MaterialIcons', 'book-online'],
    route: '/(protectedTab)/(drawer)/booking',
    flags: ['CREATE_BOOKING'],
    gate: 'DRAWER-BOOKING',
  },
];

const webPrebookingSettings: Entry = {
  key: 'PREBOOKING_SETTING',
  title: 'common.topheaders.prebookingSettings',
  icon: ['MaterialCommunityIcons', 'cog-outline'],
  path: 'prebooking-settings',
  flags: ['PREBOOKING_SETTINGS'],
  gate: 'DRAWER-SETTING',
};

/**
 * Returns the drawer's entries in the web build. "Sign out" is missing, because the web build has it in its top bar.
 */
const webEntries = () => [
  ...webOnlyEntries,
  ...phoneEntries
    .filter(({ key }) => key !== 'BOOKING' && key !== 'LOGOUT')
    .map(entry => (entry.key === 'SETTING' ? webPrebookingSettings : entry)),
];

const hrefOf = (path: SharedPath): Href =>
  isWeb ? `/(protectedTab)/(drawer)/${path}` : `/(protectedStack)/${path}`;

/** Returns the drawer's entries for the features that are currently switched on. */
export const getDrawerMenu = (): DrawerMenuItem[] =>
  (isWeb ? webEntries() : phoneEntries)
    .filter(({ flags = [] }) => flags.every(isOn))
    .map(({ key, title, icon: [iconType, iconName], path, route, gate }) => ({
      key,
      title: typeof title === 'string' ? t(title) : title.fixed,
      iconType,
      iconName,
      navigation: path ? hrefOf(path) : route,
      isDisable: gate !== undefined && isFeatureDisabled(gate),
    }));
