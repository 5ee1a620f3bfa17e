import { isOn } from '@/core/settings/remoteSettings';
import { type OptionItem } from '@/core/values/selection';
import { fetchBrochure } from '@/services/content';
import { type ServiceResult } from '@/services/serviceResult';
import { postSendBrochure } from '@/services/zep/documents';

type Brochure = {
  /** The model's name */
  name: string;
  /** URL of the PDF. Missing if the model has no brochure */
  url?: string;
};

/**
 * Returns the data of a response, or undefined if the service refused the request. Throws if there was no response,
 * because it is then unknown whether a brochure exists.
 */
function answerOf<Data>(result: ServiceResult<Data>): Data | undefined {
  if (!result.error) return result.data;
  if (result.data instanceof Error) throw result.data;
  return undefined;
}

const getBrochureFileFromZEP = async (modelCode: string) =>
  answerOf<{ data: string[] }>(await postSendBrochure({ download_file: 1, model: [modelCode] }))?.data[0];

const getBrochureFileFromCMS = async (modelCode: string) => answerOf(await fetchBrochure(modelCode));

/**
 * Loads the brochures of all given models at once, and returns them in the same order. The market's settings decide
 * which service provides them.
 */
export function fetchBrochures(models: OptionItem[]): Promise<Brochure[]> {
  const isFromZEP = isOn('CMS_API_PDF');
  const fetchUrl = isFromZEP ? getBrochureFileFromZEP : getBrochureFileFromCMS;
  return Promise.all(models.map(async ({ _id, value: name }) => ({ name, url: await fetchUrl(_id) })));
}
