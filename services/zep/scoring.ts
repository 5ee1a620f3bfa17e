import { serverMessage, type ZepResponse } from '@/services/serviceResult';
import { get, given, pathPiece, put, remove } from '@/services/shapes/requests';
import { bodyData, plain, saying } from '@/services/shapes/zepShapes';

export const fetchLeadScore = plain(get('ZEP_ENQUIRIES', 'LEAD_SCORING_SCORE', pathPiece), bodyData<object>);
export const fetchRecommendedActions = plain(
  get('ZEP_ENQUIRIES', 'LEAD_SCORING_RECOMMENDATIONS', pathPiece),
  (body: ZepResponse<object[]>) => body.data ?? [],
);

// How leads are scored

export const fetchLeadScoreParameters = plain(
  get('ZEP_ENQUIRIES', 'LEAD_SCORING_PARAMETERS'),
  bodyData<object[]>,
);
/** Of an outlet, or of the distributor under its own code. */
export const fetchLeadScoreConfiguration = plain(
  get('ZEP_ENQUIRIES', 'LEAD_SCORING_CONFIGURATION', pathPiece),
  bodyData<object>,
);
export const saveLeadScoreConfiguration = saying(
  plain(put('ZEP_ENQUIRIES', 'LEAD_SCORING_CONFIGURATION_SAVE', given<object>), bodyData<object>),
  serverMessage,
);
export const resetLeadScoreConfiguration = saying(
  plain(remove('ZEP_ENQUIRIES', 'LEAD_SCORING_CONFIGURATION_RESET'), bodyData<object>),
  body => serverMessage(body.data),
);
