import { serverMessage, type ZepResponse } from '@/services/serviceResult';
import { get, given, keepingNulls, pathPiece, put, remove } from '@/services/shapes/requests';
import { bodyData, plain, quietIfAny, saying } from '@/services/shapes/zepShapes';

export type LeadScoreData = {
  /** 0 to 100 */
  lead_score?: number | null;
  /** "low", "medium" or "high" */
  score_category?: string;
  category_label?: string;
  previous_score?: number | null;
  /** Of the last change */
  score_increase?: number | null;
  last_action_increased?: string;
  completed_parameters?: unknown[];
  pending_parameters?: unknown[];
};

export type RecommendedAction = {
  parameter_id: string;
  name: string;
  action_description: string;
  completed: boolean;
  /** Points that it is worth */
  weightage: number;
  /** Points that it has brought */
  score_increase: number;
};

export const fetchLeadScore = plain(
  get('ZEP_ENQUIRIES', 'LEAD_SCORING_SCORE', pathPiece),
  bodyData<LeadScoreData>,
);
export const fetchRecommendedActions = plain(
  get('ZEP_ENQUIRIES', 'LEAD_SCORING_RECOMMENDATIONS', pathPiece),
  (body: ZepResponse<RecommendedAction[]>) => body.data ?? [],
);

// How leads are scored

export type LeadScoreParameter = {
  parameter_id: string;
  name: string;
  is_active: boolean;
  /** Its share in percent */
  weightage: number;
  is_custom: boolean;
  is_distributor_param: boolean;
  /** Lowers the score when it is met */
  is_negative: boolean;
  /** "dealer" or "customer" */
  param_type: string;
  custom_activity_field: unknown;
};

type ScoreCategory = {
  category_id: string;
  label: string;
  min_score: number;
  max_score: number;
};

export type LeadScoreConfiguration = {
  distributor_id?: string;
  dealership_id?: string;
  config_level?: string;
  parameters: LeadScoreParameter[];
  score_categories: ScoreCategory[];
};

export const fetchLeadScoreParameters = plain(
  keepingNulls(get('ZEP_ENQUIRIES', 'LEAD_SCORING_PARAMETERS')),
  bodyData<LeadScoreParameter[]>,
);
/** Of an outlet, or of the distributor under its own code. */
export const fetchLeadScoreConfiguration = quietIfAny(
  // Its parameters go back as they came.
  keepingNulls(get('ZEP_ENQUIRIES', 'LEAD_SCORING_CONFIGURATION', pathPiece)),
  bodyData<LeadScoreConfiguration>,
);
export const saveLeadScoreConfiguration = saying(
  plain(
    put('ZEP_ENQUIRIES', 'LEAD_SCORING_CONFIGURATION_SAVE', given<LeadScoreConfiguration>),
    bodyData<LeadScoreConfiguration>,
  ),
  serverMessage,
);
export const resetLeadScoreConfiguration = saying(
  plain(remove('ZEP_ENQUIRIES', 'LEAD_SCORING_CONFIGURATION_RESET'), bodyData<object>),
  body => serverMessage(body.data),
);
