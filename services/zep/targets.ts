import { asCount, asFlag, asNumber, asOneOrMore, asRecord, asText, type Read } from '@/core/values/readers';
import { given, read, write } from '@/services/shapes/requests';
import { inBody, quietIfAny, toasting, wholeBody } from '@/services/shapes/zepShapes';

export type TargetQuery = {
  /** "YYYYMM" */
  year_month: string;
  user_id?: string[];
  model_code?: string[];
};

const targetMeasures = {
  enquiries_target: asCount,
  quotation_target: asCount,
  home_visit_target: asCount,
  showroom_visit_target: asCount,
  testdrive_target: asCount,
  pre_booking_target: asCount,
  grossbooking_target: asCount,
  netbooking_target: asCount,
  net_retail_target: asCount,
  accessories_per_car_target: asCount,
  booking_target: asCount,
  retail_target: asCount,
  delivery_target: asCount,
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
  /** None when the target is for all models together */
  model_code?: string | string[];
  model?: string | string[];
  is_absolute?: boolean;
  target_percentage?: number;
};

/** One target, or one for each model. */
export type TargetSubmitPayload = SavedTarget | (TargetAudience & { model: string[]; data: SavedTarget[] });

export const postTargets = quietIfAny(
  write('ZEP_ENQUIRIES', 'ADD_NEW_TARGET', given<TargetSubmitPayload>),
  wholeBody,
);
