import { memberOf } from '@/core/values/outsideValues';
import { asId, asListOf, asRecord, asText, type Read } from '@/core/values/readers';
import { firstMessage } from './serviceResult';
import { operation } from './shapes/operation';
import { get, pathPiece } from './shapes/requests';

/** A selling point of a model, in a few words. */
const asKeyFeature = asRecord({ feature: asId }, { _id: asText });
export type KeyFeature = Read<typeof asKeyFeature>;

const asKeyFeatures = asListOf(asKeyFeature);

/**
 * Loads a model's selling points. If the response contains a message, the model has none, even if the response also
 * contains a list.
 */
export const fetchModelFeatureList = operation(
  get('WEBSITE', 'HIGH_FIVE', (modelId: string) => pathPiece(modelId)),
  {
    data: body => asKeyFeatures(memberOf(body, 'key_features')),
    refuses: body => !!memberOf(body, 'message') || !Array.isArray(memberOf(body, 'key_features')),
    refusalText: body => firstMessage(body) ?? 'Error in High Five API',
  },
);
