import { firstMessage, type ZepResponse } from './serviceResult';
import { operation } from './shapes/operation';
import { get, pathPiece, query, type Request } from './shapes/requests';
import { writeFailure } from './shapes/zepShapes';

type ContentResponse<Data> = ZepResponse<Data> & {
  statusCode?: number | string;
};

/** The content service tells success by a status in the body. */
function content<Args extends unknown[], Data>(
  request: Request<Args>,
  data: (body: ContentResponse<Data>) => Data | undefined,
) {
  const fixedText = writeFailure(request.key);
  return operation(request, {
    data,
    refuses: body => String(body.statusCode) !== '200' || !body.data,
    refusalText: body => firstMessage(body) ?? fixedText,
    refusalData: 'body',
    fixedText,
    needsAnswer: true,
  });
}

/** The address of a model's brochure, a PDF document. */
export const fetchBrochure = content(
  get('CMS', 'GET_BROCHURE_PDF', pathPiece),
  (body: ContentResponse<string>) => body.data,
);

/** A vehicle that a customer put together. */
export type VehicleConfiguration = {
  config_id: string;
  model_code: string;
  model_name: string;
  variant_code: string;
  variant_name: string;
  color_code: string;
  color_name: string;
  submission_date: string;
  /** Address of its summary, or empty */
  pdf: string;
};

export type ConfigurationPage = {
  list: VehicleConfiguration[];
  /** On all pages */
  totalCount: number;
};

/** Vehicles that a customer put together on the maker's website. */
export const fetchConfigurators = content(
  get('CMS', 'GET_CONFIGUTORS', (phone: string, page?: number) =>
    query({ page: page ?? 1, rows: 10, phone }),
  ),
  (body: ContentResponse<ConfigurationPage>) => body.data,
);
