import { leadOf } from './findRecord';
import { refuse } from '@/backend/http/refusal';
import { scoreParameters } from '@/backend/records/leadScoring';
import { done, success, type ZepCall, type ZepOperations } from '@/backend/services/zep';

/** What counts towards the score of the named lead, and whether it is done. */
const actions = ({ records, params }: ZepCall) => {
  const lead = leadOf(records, params);
  return scoreParameters
    .filter(one => one.is_active)
    .map(({ parameter_id, name, field, weightage }) => ({
      parameter_id,
      name,
      action_description: `${name} adds ${weightage} points`,
      completed: Boolean(lead[field]),
      weightage,
      score_increase: lead[field] ? weightage : 0,
    }));
};

export const leadScoringOperations: ZepOperations = {
  'GET /v1/lead-scoring/score/:id': call => {
    const { lead_score, score_category, score_category_label } = leadOf(call.records, call.params);
    const all = actions(call);
    return success({
      lead_score,
      score_category,
      category_label: score_category_label,
      completed_parameters: all.filter(action => action.completed),
      pending_parameters: all.filter(action => !action.completed),
    });
  },

  'GET /v1/lead-scoring/recommendations/:id': call => success(actions(call)),
  'GET /v1/lead-scoring/parameters': () => success(scoreParameters),

  'GET /v1/lead-scoring/configuration/:owner': ({ records, params }) =>
    success(records.scoreConfigurations[params.owner ?? '']),

  'PUT /v1/lead-scoring/configuration/dealer': ({ body, records, outlet }) => {
    if (!Array.isArray(body.parameters)) refuse(400, '"parameters" must be a list');
    records.scoreConfigurations[outlet] = body;
    return done('Configuration saved', { data: body });
  },

  'DELETE /v1/lead-scoring/configuration/dealer/reset': ({ records, outlet }) => {
    delete records.scoreConfigurations[outlet];
    return success({ message: "The distributor's configuration applies again" });
  },
};
