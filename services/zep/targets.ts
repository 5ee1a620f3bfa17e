import { asAmount, asFlag, asNumber, asOneOrMore, asRecord, asText, type Read } from '@/core/values/readers';
import { given, read, write } from '@/services/shapes/requests';
import { inBody, quietIfAny, toasting, wholeBody } from '@/services/shapes/zepShapes';

export type TargetQuery = {
  /** "YYYYMM" */
  year_month: string;
  user_id?: string[];
  model_code?: string[];
};

const targetMeasures = {
  enquiries_target: asNumber,
  quotation_target: asNumber,
  home_visit_target: asNumber,
  showroom_visit_target: asNumber,
  testdrive_target: asNumber,
  pre_booking_target: asNumber,
  grossbooking_target: asNumber,
  netbooking_target: asNumber,
  net_retail_target: asNumber,
  accessories_per_car_target: asAmount,
  booking_target: asNumber,
  retail_target: asNumber,
  delivery_target: asNumber,
};
export type TargetMeasure = keyof typeof targetMeasures;

const asTarget = asRecord(
  {},
  {
    ...targetMeasures,
    model_code: asText,
    model: asText,
    is_absolute: asFlag,
    target_percentage: asNumber,
  },
);
export type TargetRecord = Read<typeof asTarget>;

export const fetchTarget = toasting(
  read('ZEP_ENQUIRIES', 'GET_TARGET', given<TargetQuery>),
  inBody(asRecord({ data: asOneOrMore(asTarget) })),
);
type TargetAudience = {
  year_month: string;
  user_id: string[];
  designation_code: string[];
};

type SavedTarget = TargetAudience & {
  target: Partial<Record<TargetMeasure, number>>;
  /** Missing if the target is for all models together */
  model_code?: string | string[];
  model?: string | string[];
  is_absolute?: boolean;
  target_percentage?: number;
};

/** A single target, or one for each model. */
export type TargetSubmitPayload = SavedTarget | (TargetAudience & { model: string[]; data: SavedTarget[] });

export const postTargets = quietIfAny(
  write('ZEP_ENQUIRIES', 'ADD_NEW_TARGET', given<TargetSubmitPayload>),
  wholeBody,
);
