import { type TargetRecord } from '@/services/zep/targets';
import { type Catalogue, ownMaker } from './catalogue';
import { month } from './days';
import { ownerId, type Person } from './people';

/**
 * A person's sales targets for one month. They apply to one vehicle model or, without a model, to all models together.
 */
export type Target = TargetRecord & {
  user_id: string;
  year_month: string;
};

const overall: TargetRecord = {
  is_absolute: true,
  target_percentage: 0,
  enquiries_target: 15,
  quotation_target: 10,
  home_visit_target: 4,
  showroom_visit_target: 8,
  testdrive_target: 6,
  pre_booking_target: 2,
  grossbooking_target: 1,
  netbooking_target: 1,
  net_retail_target: 1,
  accessories_per_car_target: 4_000_000,
  booking_target: 1,
  retail_target: 1,
  delivery_target: 1,
};

const ofOneModel: TargetRecord = {
  ...overall,
  enquiries_target: 5,
  quotation_target: 3,
  home_visit_target: 1,
  showroom_visit_target: 2,
  testdrive_target: 2,
  pre_booking_target: 1,
  accessories_per_car_target: 1_500_000,
};

/** Percentages by which the overall target is divided among the first seven models. The other models get no target. */
const shares = [25, 20, 15, 12.5, 12.5, 10, 5];

const shareOf = (target: TargetRecord, percentage: number): TargetRecord => ({
  ...Object.fromEntries(
    Object.entries(target).map(([measure, value]) => [
      measure,
      Math.round((Number(value) * percentage) / 100),
    ]),
  ),
  is_absolute: false,
  target_percentage: percentage,
});

/**
 * Creates sample targets. Each month has another kind, so that testers can see all of them: targets for single models
 * last month, one target for all models this month, none next month, and percentages the month after.
 */
export function createTargets(people: Person[], { models }: Catalogue): Target[] {
  const sold = models
    .filter(({ manufacturerCode }) => manufacturerCode === ownMaker)
    .map(({ code, name }) => ({ model_code: code, model: name }));
  const months: [year_month: string, targets: TargetRecord[]][] = [
    [month(-1), sold.slice(0, 3).map(model => ({ ...ofOneModel, ...model }))],
    [month(), [overall]],
    [month(2), shares.map((share, at) => ({ ...shareOf(overall, share), ...sold[at] }))],
  ];
  return people
    .filter(person => person.designation === 'SE')
    .flatMap(person => person.outlets.map(outlet => ownerId(outlet, person.code)))
    .flatMap(user_id =>
      months.flatMap(([year_month, targets]) => targets.map(target => ({ ...target, user_id, year_month }))),
    );
}
