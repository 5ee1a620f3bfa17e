import { type AxiosResponse } from 'axios';
import { type Reader } from '@/core/values/readers';
import { t } from '@/i18n/i18n';
import { formatError, isRefused, type ServiceResult } from '@/services/serviceResult';
import { type Request } from './requests';

export type Operation<Args extends unknown[], Data, Message> = (
  ...args: Args
) => Promise<ServiceResult<Data, Message, AxiosResponse<unknown>>>;

/** What a refusal gives as `data`. */
export type RefusalData = 'response' | 'body' | 'nothing';

type Shape<Data, Message> = {
  /** What the answer is meant to be: its reader. */
  data: Reader<Data>;
  refusalText: (body: unknown) => Message;
  refusalData?: RefusalData;
  refuses?: (body: unknown) => boolean;
  /** What a cancelled write says, and a cancelled read that can't do without an answer. */
  fixedText?: string;
  needsAnswer?: boolean;
};

/** One request, and what its answer, its refusal, its cancellation or a fault makes of the result. Never throws. */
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

/** For what nobody can go on without: one text says that it can't be had, whatever the cause. */
export const mustAnswer = <Args extends unknown[], Data>(
  request: Request<Args>,
  text: string,
  shape: Pick<Shape<Data, string>, 'data' | 'refuses' | 'refusalData'>,
) => operation(request, { ...shape, refusalText: () => text, fixedText: text, needsAnswer: true });
