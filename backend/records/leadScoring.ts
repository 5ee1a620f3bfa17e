import { type LeadScoreConfiguration, type LeadScoreParameter } from '@/services/zep/scoring';
import { modes } from './leadMasters';
import { type Lead } from './leads';

export const distributor = 'TVQ';

type ScoreParameter = LeadScoreParameter & { isMet: (lead: Lead) => boolean; action_description: string };

const parameter = (
  parameter_id: string,
  name: string,
  action_description: string,
  weightage: number,
  isMet: (lead: Lead) => boolean,
  more: Partial<LeadScoreParameter> = {},
): ScoreParameter => ({
  parameter_id,
  name,
  action_description,
  weightage,
  isMet,
  param_type: 'dealer',
  is_active: weightage !== 0,
  is_custom: false,
  is_distributor_param: false,
  is_negative: false,
  custom_activity_field: null,
  ...more,
});

const locked = { is_distributor_param: true };
const byCustomer = { param_type: 'customer' };

/**
 * Actions that can change a lead's score, such as a test drive. In the details of an enquiry, the app shows a button
 * for most of the actions that aren't done yet.
 */
export const scoreParameters = [
  parameter(
    'test_drive_done',
    'Test Drive',
    'Let the customer drive the car',
    25,
    lead => Boolean(lead.is_testdrive_done),
    locked,
  ),
  parameter(
    'customer_visited_showroom',
    'Showroom Visit',
    'Invite the customer to the showroom',
    20,
    lead => Boolean(lead.is_show_room_visit_done),
    byCustomer,
  ),
  parameter(
    'quotation_shared',
    'Quotation Shared',
    'Send a quotation',
    15,
    lead => Boolean(lead.is_quotation_done),
    locked,
  ),
  parameter(
    'price_negotiation_done',
    'Price Negotiation',
    'Talk about the price',
    10,
    lead => lead.current_followup_stage === 'Negotiation',
  ),
  parameter('repeat_engagement', 'Repeated Contact', 'Stay in touch', 10, lead => lead.followup_count > 1),
  parameter(
    'exchange_vehicle_status',
    'Exchange Vehicle',
    'Ask about the present car',
    10,
    lead => Boolean(lead.old_model),
    byCustomer,
  ),
  parameter(
    'brochure_shared',
    'Brochure Shared',
    'Send the brochures',
    5,
    lead => lead.is_brochure_sent === true,
  ),
  parameter(
    'loan_approved',
    'Loan Approved',
    'The bank has to agree',
    5,
    lead => Boolean(lead.is_bank_approved_done),
    byCustomer,
  ),
  parameter(
    'home_visit_done',
    'Home Visit',
    'Visit the customer',
    0,
    lead => lead.current_followup_mode_id === modes.home.id,
  ),
  parameter(
    'not_reached',
    'Could Not Be Reached',
    'Try another time',
    0,
    lead => lead.customer_didnt_receive_call === 1,
    { ...byCustomer, is_negative: true },
  ),
];

type ScoreConfigurations = Record<string, LeadScoreConfiguration>;

/**
 * Creates the score settings, by outlet or distributor. Outlets without settings of their own use those of the
 * distributor.
 */
export const createScoreConfigurations = (): ScoreConfigurations => ({
  [distributor]: {
    distributor_id: distributor,
    config_level: 'distributor',
    parameters: scoreParameters,
    score_categories: [
      { category_id: 'high', label: 'High', min_score: 70, max_score: 100 },
      { category_id: 'medium', label: 'Medium', min_score: 40, max_score: 69 },
      { category_id: 'low', label: 'Low', min_score: 0, max_score: 39 },
    ],
  },
});

/**
 * Lists the actions that can change the score of a lead, and whether each has been done. The actions depend on the
 * settings of the lead's outlet.
 */
export function scoredActions(configurations: ScoreConfigurations, lead: Lead) {
  const { parameters = [] } = configurations[lead.outlet_id] ?? configurations[distributor] ?? {};
  return parameters.flatMap(({ parameter_id, name, weightage, is_active, is_negative }) => {
    const known = scoreParameters.find(one => one.parameter_id === parameter_id);
    if (!is_active || !known) return [];
    const completed = known.isMet(lead);
    const points = is_negative ? -weightage : weightage;
    const { action_description } = known;
    return [
      {
        parameter_id,
        name,
        action_description,
        completed,
        weightage,
        score_increase: completed ? points : 0,
      },
    ];
  });
}

/** Recalculates a lead's score. Also stores by how much the latest action has changed it. */
export function renewScore(configurations: ScoreConfigurations, lead: Lead) {
  const done = scoredActions(configurations, lead).filter(action => action.completed);
  const ids = done.map(action => action.parameter_id);
  const inOrder = [...new Set([...(lead.scored ?? []).filter(id => ids.includes(id)), ...ids])];
  const last = done.find(action => action.parameter_id === inOrder.at(-1));
  const score = done.reduce((sum, action) => sum + action.score_increase, 0);
  const { score_categories = [] } = configurations[distributor] ?? {};
  const category = score_categories.find(one => score >= one.min_score) ?? score_categories.at(-1);
  Object.assign(lead, {
    scored: inOrder,
    lead_score: score,
    score_category: category?.category_id,
    score_category_label: category?.label,
    previous_score: score - (last?.score_increase ?? 0),
    score_increase: last?.score_increase ?? 0,
    last_action_increased: last?.name,
  });
}
