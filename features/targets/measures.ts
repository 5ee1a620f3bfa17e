import { isOn } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { t } from '@/i18n/i18n';
import { type TargetMeasure } from '@/services/zep/targets';

type MeasureRow = {
  /** The measure's name in test ids, and in the numbers of the performance screen */
  key: string;
  /** The measure's field in the state of the forms */
  dataKey: string;
  wireField: TargetMeasure;
  /** The last part of the translation key of the measure's label */
  label: string;
  /** The last part of the translation key of the error for an empty field */
  emptyMessage: string;
  /** The measure is used only if all these switches are on. */
  switches: SwitchKey[];
};

/** All measures for which targets can be set, in the order in which they are shown. */
const targetMeasures = [
  {
    key: 'enquiries',
    dataKey: 'enquiry',
    wireField: 'enquiries_target',
    label: 'enquiries',
    emptyMessage: 'enquiryCannotBeEmpty',
    switches: ['SET_TARGET_ENQURIES'],
  },
  {
    key: 'quotation',
    dataKey: 'quotation',
    wireField: 'quotation_target',
    label: 'quotation',
    emptyMessage: 'quotationCannotBeEmpty',
    switches: ['SET_TARGET_QUOTATION'],
  },
  {
    key: 'homeVisit',
    dataKey: 'homeVisit',
    wireField: 'home_visit_target',
    label: 'homeVisit',
    emptyMessage: 'homeVisitCannotBeEmpty',
    switches: ['SET_TARGET_HOMEVISIT'],
  },
  {
    key: 'showRoomVisit',
    dataKey: 'showRoomVisit',
    wireField: 'showroom_visit_target',
    label: 'showRoomVisit',
    emptyMessage: 'showRoomVisitCannotBeEmpty',
    switches: ['SET_TARGET_SHOWROOMVISIT'],
  },
  {
    key: 'testDrive',
    dataKey: 'testDrive',
    wireField: 'testdrive_target',
    label: 'testDrive',
    emptyMessage: 'testDriveCannotBeEmpty',
    switches: ['SET_TARGET_TEST_DRIVE'],
  },
  {
    key: 'prebooking',
    dataKey: 'prebooking',
    wireField: 'pre_booking_target',
    label: 'preBooking',
    emptyMessage: 'preBookingCannotBeEmpty',
    switches: ['SET_TARGET_PREBOOKING'],
  },
  {
    key: 'grossBooking',
    dataKey: 'grossBooking',
    wireField: 'grossbooking_target',
    label: 'grossBooking',
    emptyMessage: 'grossBookingCannotBeEmpty',
    switches: ['DMS', 'SET_TARGET_GROSSBOOKING'],
  },
  {
    key: 'netBooking',
    dataKey: 'netBooking',
    wireField: 'netbooking_target',
    label: 'netBooking',
    emptyMessage: 'netBookingCannotBeEmpty',
    switches: ['DMS', 'SET_TARGET_NETBOOKING'],
  },
  {
    key: 'netRetail',
    dataKey: 'netRetail',
    wireField: 'net_retail_target',
    label: 'netRetail',
    emptyMessage: 'netRetailCannotBeEmpty',
    switches: ['DMS', 'SET_TARGET_NETRETAIL'],
  },
  {
    key: 'accessoriesPerCar',
    dataKey: 'accessoriesPerCar',
    wireField: 'accessories_per_car_target',
    label: 'accessoriesPerCar',
    emptyMessage: 'accessoriesPerCarCannotBeEmpty',
    switches: ['DMS', 'SET_TARGET_ACCESSORIES'],
  },
  {
    key: 'booking',
    dataKey: 'booking',
    wireField: 'booking_target',
    label: 'booking',
    emptyMessage: 'bookingCannotBeEmpty',
    switches: ['SET_TARGET_BOOKING'],
  },
  {
    key: 'retail',
    dataKey: 'retail',
    wireField: 'retail_target',
    label: 'retail',
    emptyMessage: 'retailCannotBeEmpty',
    switches: ['SET_TARGET_RETAIL'],
  },
  {
    key: 'delivery',
    dataKey: 'delivery',
    wireField: 'delivery_target',
    label: 'delivery',
    emptyMessage: 'deliveryCannotBeEmpty',
    switches: ['SET_TARGET_DELIVERY'],
  },
] as const satisfies readonly MeasureRow[];

export type Measure = (typeof targetMeasures)[number];

/** One target as the forms store it: a text of digits for each measure, or "" if nothing is entered. */
export type TargetData = Record<Measure['dataKey'], string>;

type Name = 'key' | 'dataKey' | 'wireField';

/** Creates a record with a value for every measure. `by` decides which of the measure's three names are the keys. */
export function forEachMeasure<By extends Name, Value>(
  by: By,
  value: (measure: Measure) => Value,
): Record<Measure[By], Value>;
export function forEachMeasure(by: Name, value: (measure: Measure) => unknown): Record<string, unknown> {
  return Object.fromEntries(targetMeasures.map(measure => [measure[by], value(measure)]));
}

export const generateTargetDataInitialData = (): TargetData => forEachMeasure('dataKey', () => '');

/**
 * Returns the measures that are currently in use. The other measures are hidden and not required, but their values are
 * still sent.
 */
export const enabledMeasures = (): Measure[] => targetMeasures.filter(({ switches }) => switches.every(isOn));

export const measureLabel = ({ label }: Measure) => t(`defineTargets.placeholders.${label}`);
