import { memberOf } from '@/core/values/outsideValues';
import {
  asCount,
  asId,
  asListOf,
  asRecord,
  asText,
  asTextOrBlank,
  asWritten,
  orElse,
  type Read,
  type Reader,
} from '@/core/values/readers';
import { firstMessage } from './serviceResult';
import { operation } from './shapes/operation';
import { get, pathPiece, query, type Request } from './shapes/requests';
import { inData, writeFailure } from './shapes/zepShapes';

/** Creates an operation of the content service, which reports success with a status in the response's body. */
function content<Args extends unknown[], Data>(request: Request<Args>, asData: Reader<Data>) {
  const fixedText = writeFailure(request.key);
  return operation(request, {
    data: inData(asData),
    refuses: body => asText(memberOf(body, 'statusCode')) !== '200' || !memberOf(body, 'data'),
    refusalText: body => firstMessage(body) ?? fixedText,
    refusalData: 'body',
    fixedText,
    needsAnswer: true,
  });
}

/** Loads the URL of a model's brochure, which is a PDF. */
export const fetchBrochure = content(get('CMS', 'GET_BROCHURE_PDF', pathPiece), asText);

/** A vehicle that a customer has configured. */
const asConfiguration = asRecord(
  {
    config_id: asId,
    model_code: asTextOrBlank,
    model_name: asTextOrBlank,
    variant_code: asTextOrBlank,
    variant_name: asTextOrBlank,
    color_code: asTextOrBlank,
    color_name: asTextOrBlank,
    /** URL of the configuration's PDF summary, or empty */
    pdf: asTextOrBlank,
  },
  { submission_date: asWritten },
);
export type VehicleConfiguration = Read<typeof asConfiguration>;

const asConfigurationPage = asRecord({
  list: asListOf(asConfiguration),
  /** Number of configurations on all pages */
  totalCount: orElse(asCount, 0),
});
export type ConfigurationPage = Read<typeof asConfigurationPage>;

/** Loads the vehicles that a customer has configured on the maker's website. */
export const fetchConfigurators = content(
  get('CMS', 'GET_CONFIGUTORS', (phone: string, page?: number) =>
    query({ page: page ?? 1, rows: 10, phone }),
  ),
  asConfigurationPage,
);
