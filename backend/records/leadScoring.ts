import { type Lead } from './leads';
import { type LeadScoreParameter } from '@/services/zep/scoring';

const distributor = 'TVQ';

type ScoreParameter = LeadScoreParameter & {
  /** The lead's field that says whether it is met. */
  field: keyof Lead;
};

const parameter = (
  id: string,
  name: string,
  field: keyof Lead,
  weightage: number,
  param_type: ScoreParameter['param_type'],
  more: Partial<ScoreParameter> = {},
): ScoreParameter => ({
  parameter_id: id,
  name,
  field,
  weightage,
  param_type,
  is_active: weightage > 0,
  is_custom: false,
  is_distributor_param: false,
  is_negative: false,
  custom_activity_field: null,
  ...more,
});

export const scoreParameters = [
  parameter('test_drive', 'Test Drive', 'is_testdrive_done', 35, 'dealer', { is_distributor_param: true }),
  parameter('showroom_visit', 'Showroom Visit', 'is_show_room_visit_done', 25, 'customer'),
  parameter('quotation', 'Quotation Sent', 'is_quotation_done', 25, 'dealer'),
  parameter('home_visit', 'Home Visit', 'is_home_visit_done', 15, 'dealer'),
  parameter('not_reached', 'Could Not Be Reached', 'customer_didnt_receive_call', 0, 'customer', {
    is_negative: true,
  }),
];

export type ScoreConfiguration = Record<string, unknown>;

/** By owner: the distributor's holds for all outlets without one of their own. */
export const createScoreConfigurations = (): Record<string, ScoreConfiguration> => ({
  [distributor]: {
    distributor_id: distributor,
    config_level: 'distributor',
    parameters: scoreParameters.filter(one => one.is_active),
    score_categories: [
      { category_id: 'high', label: 'High', min_score: 70, max_score: 100 },
      { category_id: 'medium', label: 'Medium', min_score: 40, max_score: 69 },
      { category_id: 'low', label: 'Low', min_score: 0, max_score: 39 },
    ],
  },
});
