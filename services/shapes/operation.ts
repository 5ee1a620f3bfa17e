import { type AxiosResponse } from 'axios';
import { type Reader } from '@/core/values/readers';
import { t } from '@/i18n/i18n';
import { formatError, isRefused, type ServiceResult } from '@/services/serviceResult';
import { type Request } from './requests';

export type Operation<Args extends unknown[], Data, Message> = (
  ...args: Args
) => Promise<ServiceResult<Data, Message, AxiosResponse<unknown>>>;

/** What the result's `data` holds when the service refuses the request. */
export type RefusalData = 'response' | 'body' | 'nothing';

type Shape<Data, Message> = {
  /** Reads the data from the response's body. */
  data: Reader<Data>;
  refusalText: (body: unknown) => Message;
  refusalData?: RefusalData;
  refuses?: (body: unknown) => boolean;
  /**
   * Error message for a cancelled request, for example after signing out. A cancelled read counts as an error only if
   * it has `needsAnswer`. Otherwise it returns neither data nor an error.
   */
  fixedText?: string;
  needsAnswer?: boolean;
};

/**
 * Creates an operation: it sends one request and turns the response, refusal, cancellation or error into a result.
 * Never throws.
 */
export function operation<Args extends unknown[], Data, Message>(
  request: Request<Args>,
  shape: Shape<Data, Message>,
): Operation<Args, Data, Message | string> {
  const { refuses = isRefused, refusalText, refusalData = 'response' } = shape;
  return async (...args) => {
    try {
      const response = await request.send(...args);
      if (!response) {
        if (!request.changes && !shape.needsAnswer) return { error: false };
        return { error: true, message: shape.fixedText ?? t('common.errors.somethingWrong') };
      }
      const body = response.data;
      if (refuses(body)) {
        const data = { response, body, nothing: undefined }[refusalData];
        return { error: true, message: refusalText(body), data };
      }
      return { error: false, data: shape.data(body), response };
    } catch (error) {
      return { error: true, message: formatError(error), data: error };
    }
  };
}

/**
 * Creates an operation whose caller can't do without the data. If the request is refused or cancelled, the operation
 * fails with the given text. Other errors keep their own message.
 */
export const mustAnswer = <Args extends unknown[], Data>(
  request: Request<Args>,
  text: string,
  shape: Pick<Shape<Data, string>, 'data' | 'refuses' | 'refusalData'>,
) => operation(request, { ...shape, refusalText: () => text, fixedText: text, needsAnswer: true });
