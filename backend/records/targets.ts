import { month } from './days';
import { ownerId, type Person } from './people';
import { type TargetRecord } from '@/services/zep/targets';

/** What a person is to reach in a month, in all or with one model. */
export type Target = TargetRecord & {
  user_id: string;
  year_month: string;
};

const executiveTarget: TargetRecord = {
  is_absolute: 1,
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

export const createTargets = (people: Person[]): Target[] =>
  people
    .filter(person => person.designation === 'SE')
    .flatMap(person =>
      person.outlets.map(outlet => ({
        ...executiveTarget,
        user_id: ownerId(outlet, person.code),
        year_month: month(),
      })),
    );
