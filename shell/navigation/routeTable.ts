import { type FeatureGateId } from '@/core/settings/featureGates';
import { type SwitchKey } from '@/core/settings/switchKeys';

type FeatureRoute = {
  /**
   * Set if the feature has only one route. Most features have two: a full-screen one ("stack"), and one in the drawer
   * navigator ("drawer").
   */
  only?: 'stack' | 'drawer';
  /** While this switch is off, the feature's route in the drawer navigator shows a notice instead of the feature. */
  gate?: SwitchKey;
  /**
   * Like `gate`, but for the full-screen route. Most features have none, because the back end decides what a user may
   * do.
   */
  stackGate?: SwitchKey;
  /** The screen stays as it is when the user switches to another outlet. Other screens are reset. */
  isForAllOutlets?: boolean;
  /** The feature's screen renders the header of the full-screen route itself. */
  ownHeader?: boolean;
};

/**
 * The features' routes by path. A route exists only once it has a file under `routes/`, and nothing may link to it
 * before.
 */
const features = {
  'add-address': {},
  'add-enquiry-followup/[id]': { gate: 'ADD_ENQNUIRY_FOLLOWUP' },
  'add-prebooking-followup/[id]': { gate: 'ADD_FOLLOWUP_PREBOOKING' },
  'add-test-drive-followup': { only: 'stack' },
  'assign-reassign-leads': { gate: 'ASSIGN_REASSIGN_LEADS' },
  'biometric-settings': {},
  booking: { only: 'drawer', isForAllOutlets: true },
  'booking-details/[id]': {},
  'call-log/[id]': { gate: 'CALL_LOG' },
  'consent-update/[id]': { gate: 'CMP_UPDATION_LINK' },
  'create-booking/[id]': {},
  'create-delivery/[id]': {},
  'create-enquiry': { gate: 'CREATE_ENQUIRY' },
  'create-event': {},
  'create-invoice/[id]': {},
  'create-potential-lead': {},
  'create-prebooking': { gate: 'CREATE_PREBOOKING' },
  'create-prebooking/[id]': { gate: 'CREATE_PREBOOKING' },
  'daily-roaster': { gate: 'DAILY_ROASTER' },
  'define-targets': { gate: 'DEFINE_TARGETS' },
  'dms-stocks': { gate: 'DMS_STOCK' },
  draft: { gate: 'DRAFT' },
  'edit-lead-allocation': {},
  'edit-prebooking/[id]': {},
  'emi-calculator': { gate: 'EMI_CALCULATOR', isForAllOutlets: true },
  'enquiry-details/[id]': {},
  'enquiry-history/[id]': { gate: 'LEAD_HISTORY' },
  event: { gate: 'EVENT' },
  'export-lead-history': { gate: 'EXPORT_LEADS', stackGate: 'EXPORT_LEADS' },
  'export-leads': { gate: 'EXPORT_LEADS', stackGate: 'EXPORT_LEADS', ownHeader: true },
  'followup-history': { gate: 'FOLLOWUP_HISTORY' },
  'high-fives': { gate: 'HIGH_FIVES' },
  'lead-allocation': { gate: 'LEAD_ALLOCATION', ownHeader: true },
  'lead-score-settings': { ownHeader: true },
  'my-account': {},
  notification: { ownHeader: true },
  'pdf-viewer': { only: 'stack' },
  'potential-leads': { gate: 'POTENTIAL_LEADS' },
  'prebooking-details/[id]': {},
  'prebooking-settings': {},
  'quotation-history/[id]': { gate: 'QUOTATION_HISTORY' },
  're-assign-settings': { gate: 'LEAD_ALLOCATION' },
  'remark-history': { gate: 'REMARK_HISTORY' },
  'replicated-lead-detail-list': { only: 'stack' },
  'request-to-lost-leads': { gate: 'REQUEST_TO_LOST_LEADS' },
  'send-quotation/[id]': { gate: 'SEND_QUOTATION' },
  setting: {},
  'smart-lead-assignment': { gate: 'SMART_LEAD_ASSIGNMENT', ownHeader: true },
  'testdrive-form/[id]': { gate: 'TEST_DRIVE_FORM' },
  'update-enquiry/[id]': {},
  'view-performance': { gate: 'VIEW_PERFORMANCE' },
} as const satisfies Record<string, FeatureRoute>;

export type FeaturePath = keyof typeof features;

/** The features that have both a full-screen route and one in the drawer navigator */
export type SharedPath = {
  [Path in FeaturePath]: (typeof features)[Path] extends { only: string } ? never : Path;
}[FeaturePath];

export const RouteTable: Record<FeaturePath, FeatureRoute> = features;

const rows: Partial<Record<string, FeatureRoute>> = features;

/** Tells whether a route renders its own header. `routeName` is the route's name inside its group. */
export const hasOwnHeader = (routeName: string) => Boolean(rows[routeName]?.ownHeader);

export const hasBothRoutes = (path: FeaturePath): path is SharedPath => !RouteTable[path].only;

/** "prebooking" isn't a feature's path, but a tab. */
type GuardedPart = Exclude<FeaturePath, `${string}/[id]`> | 'prebooking';

/** The features that overdue follow-ups can lock, by a part of the screen's path. The first match applies. */
export const guardedRoutes: [part: GuardedPart, gate: FeatureGateId][] = [
  ['view-performance', 'DRAWER-VIEW-PERFORMANCE'],
  ['prebooking', 'DRAWER-PREBOOKING'],
  ['create-prebooking', 'DRAWER-CREATE-PREBOOKING'],
  ['notification', 'DRAWER-NOTIFICATIONS'],
  ['create-enquiry', 'DRAWER-CREATE-ENQUIRY'],
  ['daily-roaster', 'DRAWER-DAILY-ROASTER'],
  ['emi-calculator', 'DRAWER-EMI-CALCULATOR'],
  ['event', 'DRAWER-EVENT'],
  ['define-targets', 'DRAWER-DEFINE-TARGETS'],
  ['high-fives', 'DRAWER-HIGH-FIVES'],
  ['dms-stocks', 'DRAWER-DMS-STOCKS'],
  ['lead-allocation', 'DRAWER-LEAD-ALLOCATION'],
  ['assign-reassign-leads', 'DRAWER-ASSIGN-REASSIGN-LEADS'],
  ['request-to-lost-leads', 'DRAWER-REQUEST-TO-LOST-LEADS'],
  ['my-account', 'DRAWER-MY-ACCOUNT'],
  ['potential-leads', 'DRAWER-POTENTIAL-LEADS'],
];
