import { type Href } from 'expo-router';
import { getHeaderName } from '@/core/screen/headerNames';
import { isWeb } from '@/core/settings/build';
import { type FeatureGateId, isFeatureDisabled } from '@/core/settings/featureGates';
import { isOn } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { t, type TextKey } from '@/i18n/i18n';
import { guardedRoutes, RouteTable, type SharedPath } from '@/shell/navigation/routeTable';
import { type ExpoIconType } from '@/widgets/theme/ExpoIcons';

/**
 * An entry that opens a feature has the feature's title, switch and lock, unless it names its own. Other entries name
 * everything themselves.
 */
type Entry = {
  key: string;
  title?: TextKey;
  /** Replaces `title` by a text that isn't translated. */
  fixedTitle?: string;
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
  /** The lock that disables the entry while follow-ups are overdue */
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
  { key: 'MY_ACCOUNT', icon: ['MaterialCommunityIcons', 'account-outline'], path: 'my-account' },
  { key: 'DRAFT', icon: ['MaterialCommunityIcons', 'file-document-edit-outline'], path: 'draft' },
  {
    key: 'DAILY_ROASTER',
    icon: ['MaterialCommunityIcons', 'clipboard-account-outline'],
    path: 'daily-roaster',
  },
  { key: 'VIEW_PERFORMANCE', icon: ['MaterialCommunityIcons', 'chart-line'], path: 'view-performance' },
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
    icon: ['MaterialCommunityIcons', 'calculator-variant-outline'],
    path: 'emi-calculator',
  },
  { key: 'EVENT', icon: ['MaterialCommunityIcons', 'calendar-star'], path: 'event' },
  { key: 'DEFINE_TARGETS', icon: ['MaterialCommunityIcons', 'bullseye-arrow'], path: 'define-targets' },
  { key: 'HIGH_FIVES', icon: ['MaterialCommunityIcons', 'hand-clap'], path: 'high-fives' },
  { key: 'DMS_STOCKS', icon: ['MaterialCommunityIcons', 'car-multiple'], path: 'dms-stocks' },
  {
    key: 'POTENTIAL_LEADS',
    icon: ['MaterialCommunityIcons', 'account-search-outline'],
    path: 'potential-leads',
  },
  {
    key: 'LEAD_ALLOCATION',
    icon: ['MaterialCommunityIcons', 'account-switch-outline'],
    path: 'lead-allocation',
  },
  {
    key: 'SMART_LEAD_ASSIGNMENT',
    fixedTitle: 'Smart Lead Assignment',
    icon: ['MaterialCommunityIcons', 'auto-fix'],
    path: 'smart-lead-assignment',
  },
  {
    key: 'ASSIGN_REASSIGN_LEADS',
    icon: ['MaterialCommunityIcons', 'account-arrow-right-outline'],
    path: 'assign-reassign-leads',
  },
  {
    key: 'REQUEST_TO_LOST_LEADS',
    icon: ['MaterialCommunityIcons', 'account-cancel-outline'],
    path: 'request-to-lost-leads',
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
    icon: ['MaterialCommunityIcons', 'cog-outline'],
    path: 'setting',
    flags: ['DRAWER_SETTING'],
    gate: 'DRAWER-SETTING',
  },
  {
    key: 'LEAD_SCORE_SETTINGS',
    icon: ['MaterialCommunityIcons', 'speedometer'],
    path: 'lead-score-settings',
    flags: ['ENQUIRY_DETAILS_LEAD_SCORE_SECTION', 'LEAD_SCORE_SETTINGS'],
    gate: 'DRAWER-LEAD-SCORE-SETTINGS',
  },
  { key: 'EXPORT_LEADS', icon: ['MaterialCommunityIcons', 'file-export-outline'], path: 'export-leads' },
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
  { key: 'NOTIFICATIONS', icon: ['Ionicons', 'notifications-outline'], path: 'notification' },
  {
    key: 'ENQUIRIES',
    title: 'common.bottomHeaders.enquiry',
    icon: ['FontAwesome6', 'address-card'],
    route: '/(protectedTab)/(drawer)/(tabs)/enquiry',
    gate: 'DRAWER-ENQUIRIES',
  },
  { key: 'CREATE_ENQUIRY', icon: ['Ionicons', 'add-outline'], path: 'create-enquiry' },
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

function switchesOf(path?: SharedPath): SwitchKey[] {
  const featureSwitch = path && RouteTable[path].gate;
  return featureSwitch ? [featureSwitch] : [];
}

const lockOf = (path?: SharedPath) => guardedRoutes.find(([part]) => part === path)?.[1];

/** Returns the drawer's entries for the features that are currently switched on. */
export const getDrawerMenu = (): DrawerMenuItem[] =>
  (isWeb ? webEntries() : phoneEntries)
    .filter(({ path, flags = switchesOf(path) }) => flags.every(isOn))
    .map(({ key, title, fixedTitle, icon: [iconType, iconName], path, route, gate = lockOf(path) }) => ({
      key,
      title: fixedTitle ?? (title ? t(title) : getHeaderName(path ?? '')),
      iconType,
      iconName,
      navigation: path ? hrefOf(path) : route,
      isDisable: gate !== undefined && isFeatureDisabled(gate),
    }));
