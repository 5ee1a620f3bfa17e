import { type ZepResponse } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { quietIfAny, toasting, wholeBody } from '@/services/shapes/zepShapes';

export type TargetQuery = {
  /** "YYYYMM" */
  year_month: string;
  user_id?: string[];
  model_code?: string[];
};

export type TargetMeasure =
  | 'enquiries_target'
  | 'quotation_target'
  | 'home_visit_target'
  | 'showroom_visit_target'
  | 'testdrive_target'
  | 'pre_booking_target'
  | 'grossbooking_target'
  | 'netbooking_target'
  | 'net_retail_target'
  | 'accessories_per_car_target'
  | 'booking_target'
  | 'retail_target'
  | 'delivery_target';

export type TargetRecord = Partial<Record<TargetMeasure, number>> & {
  model_code?: string;
  model?: string;
  is_absolute?: boolean;
  target_percentage?: number;
};

export const fetchTarget = toasting(
  read('ZEP_ENQUIRIES', 'GET_TARGET', given<TargetQuery>),
  wholeBody<ZepResponse<TargetRecord | TargetRecord[]>>,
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
  wholeBody<ZepResponse>,
);
