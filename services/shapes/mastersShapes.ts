import {
  type CommonMastersResponse,
  isCommonMastersResponseValid,
  type ServiceResult,
} from '@/services/serviceResult';
import { operation } from './operation';
import { type Request } from './requests';

/**
 * A read of the common masters: a body that isn't valid is a failure with the given text. `response` is the answer's
 * body, where callers find the raw rows.
 */
export function fromBody<Args extends unknown[], Payload, Data>(
  request: Request<Args>,
  isValid: (payload: unknown) => boolean,
  data: (body: CommonMastersResponse<Payload>) => Data | undefined,
  failureText: string,
) {
  const ask = operation(request, {
    data,
    refuses: body => !isCommonMastersResponseValid(body) || !isValid(body.data),
    refusalText: () => failureText,
    fixedText: failureText,
    needsAnswer: true,
  });
  return async (...args: Args): Promise<ServiceResult<Data, string, CommonMastersResponse<Payload>>> => {
    const result = await ask(...args);
    return result.error ? result : { ...result, response: result.response?.data };
  };
}

export function fromRows<Args extends unknown[], Row, Data>(
  request: Request<Args>,
  toData: (rows: Row[]) => Data,
  failureText: string,
) {
  return fromBody(request, Array.isArray, ({ data }: { data?: Row[] }) => data && toData(data), failureText);
}

/** Every row made into an option. */
export function options<Args extends unknown[], Row, Item>(
  request: Request<Args>,
  toItem: (row: Row) => Item,
  failureText: string,
) {
  return fromRows(request, (rows: Row[]) => rows.map(toItem), failureText);
}

export const codeAndName = ({ code, name }: { code: string; name: string }) => ({ _id: code, value: name });
export const typeAsId = ({ type, value }: { type: string; value: string }) => ({ _id: type, value });
export const asReceived = <Row>(row: Row) => row;
