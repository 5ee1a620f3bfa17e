import { kindOf, memberOf } from '@/core/values/outsideValues';
import { operation } from './shapes/operation';
import { get, pathPiece } from './shapes/requests';

/** What speaks for a model, in a few words. */
export type KeyFeature = { _id?: string; feature: string };

type KeyFeatureAnswer = { key_features?: KeyFeature[]; message?: string };

/** A message means that there are none, even beside a list. */
export const fetchModelFeatureList = operation(
  get('WEBSITE', 'HIGH_FIVE', (modelId: string) => pathPiece(modelId)),
  {
    data: (body: KeyFeatureAnswer) => body.key_features,
    refuses: body => !!body.message || kindOf(memberOf(body, 'key_features')) !== 'list',
    refusalText: body => body.message || 'Error in High Five API',
  },
);
