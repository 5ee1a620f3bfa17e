import { getValueFromGrowthBook, isPrebookingFieldShown } from '@/core/settings/remoteSettings';
import { type VehicleStockDetails } from '@/core/store/app';
import { createFieldRules, type FieldRules } from '@/features/prebookings/fieldRules';
import { type SourceKind } from '@/features/prebookings/source';
import { manners, type WizardKind, type WizardManner } from './manners';
import { allSteps, Step, type StepId, toStepIds } from './steps';

/** What the address of the wizard's page says. */
export type PrebookingRouteParams = {
  /** Of the enquiry, the pre-booking or the draft: `from` tells which */
  id?: string;
  from?: string;
  isEdit?: string;
};

/** All that hangs on the way into the wizard. Nobody else asks where the user came from. */
export type PrebookingEntry = {
  id: string;
  /** What the form is filled from: an enquiry, a stored pre-booking or booking, or a draft */
  source: SourceKind;
  /** The stored pre-booking or booking is changed. Otherwise something new comes of it. */
  isEdit: boolean;
  /** It ends in a booking. */
  isBooking: boolean;
  /** The unit for which the stock lookup has opened the wizard */
  stockUnit: VehicleStockDetails | null;
  /** The ids of its steps, ascending */
  steps: StepId[];
  fields: FieldRules;
  manner: WizardManner;
};

type Way = Pick<PrebookingEntry, 'source' | 'isBooking'> & { isForStockUnit?: boolean; without: StepId[] };

/** Where stock units are chosen, a pre-booking leaves price and payment to the booking. */
const leftToBooking: StepId[] = [Step.PRICING, Step.PAYMENT, Step.BOOKING_PAYMENT, Step.FINALIZE];
const leftOutOfBooking: StepId[] = [Step.PAYMENT, Step.FOLLOWUP, Step.FINALIZE];
const prebooking = { isBooking: false, without: leftToBooking };
const booking = { isBooking: true, without: leftOutOfBooking };

// A map, since an address can name anything: a record also finds what all objects have.
const ways = new Map<string, Way>([
  ['CREATE_PREBOOKING_FROM_ENQUIRY', { ...prebooking, source: 'LEAD' }],
  ['CREATE_PREBOOKING_FROM_STOCK', { ...prebooking, source: 'LEAD', isForStockUnit: true }],
  // What makes it a change is the other parameter.
  ['UPDATE_PREBOOKING_FROM_PREBOOKING', { ...prebooking, source: 'LEAD' }],
  ['DRAFT_SCREEN', { ...prebooking, source: 'DRAFT' }],
  ['CREATE_BOOKING_FROM_ENQUIRY', { ...booking, source: 'LEAD' }],
  ['CREATE_BOOKING_FROM_STOCK', { ...booking, source: 'LEAD', isForStockUnit: true }],
  [
    'CREATE_BOOKING_FROM_PREBOOKING',
    {
      isBooking: true,
      source: 'PREBOOKING',
      without: [Step.CUSTOMER, Step.ADDRESS, Step.VEHICLE, Step.ALLIED_BUSINESS, ...leftOutOfBooking],
    },
  ],
]);

const unknownWay: Way = { source: 'LEAD', isBooking: false, without: [] };

export function resolveEntry(
  { id = '', from = '', isEdit }: PrebookingRouteParams,
  handedOver: VehicleStockDetails | null,
  kind: WizardKind = 'NEWER',
): PrebookingEntry {
  const manner = manners[kind];
  const fields = createFieldRules(field => !manner.lacks.includes(field) && isPrebookingFieldShown(field));
  const way = (manner.followsWayIn || from === 'DRAFT_SCREEN' ? ways.get(from) : undefined) ?? unknownWay;
  const isEdited = isEdit === 'true' && way.source !== 'DRAFT';
  const stockUnit = way.isForStockUnit ? handedOver : null;
  const without = fields.isShown('STOCK_DETAILS') ? way.without : [];
  const steps = toStepIds(getValueFromGrowthBook('PREBOOKING_STEP_CONFIG')).filter(
    step => !without.includes(step),
  );
  return {
    id,
    source: isEdited && way.source === 'LEAD' ? 'PREBOOKING' : way.source,
    isEdit: isEdited,
    isBooking: way.isBooking || stockUnit?.type === 'BOOKING',
    stockUnit,
    steps: steps.length > 0 ? steps : allSteps,
    fields,
    manner,
  };
}
