import { type CommonMastersResponse, type ServiceResult } from '@/services/serviceResult';
import { type Operation, operation } from './operation';
import { type Request } from './requests';

/** An operation whose `response` is the answer's body: callers read the raw rows there. */
export function withBody<Args extends unknown[], Data, Message, Body>(
  send: Operation<Args, Data, Message, Body>,
) {
  return async (...args: Args): Promise<ServiceResult<Data, Message, Body>> => {
    const result = await send(...args);
    return result.error ? result : { ...result, response: result.response?.data };
  };
}

/** What a read of the common masters makes of a list of rows. Anything but a list is a failure with the given text. */
export function fromRows<Args extends unknown[], Row, Data>(
  request: Request<Args>,
  toData: (rows: Row[]) => Data,
  failureText: string,
) {
  return withBody(
    operation(request, {
      data: (body: CommonMastersResponse<Row[]>) => body.data && toData(body.data),
      refuses: body => !Array.isArray(body.data),
      refusalText: () => failureText,
      fixedText: failureText,
      needsAnswer: true,
    }),
  );
}

/** As `fromRows`, for lists of which the first row counts; without one it's a failure. */
export function fromFirstRow<Args extends unknown[], Row, Data>(
  request: Request<Args>,
  toData: (row: Row) => Data,
  failureText: string,
) {
  return withBody(
    operation(request, {
      data: ({ data }: CommonMastersResponse<[Row]>) => data && toData(data[0]),
      refuses: ({ data }) => !Array.isArray(data) || !data[0],
      refusalText: () => failureText,
      fixedText: failureText,
      needsAnswer: true,
    }),
  );
}

/** As `fromRows`, every row made into an option. */
export function options<Args extends unknown[], Row, Item>(
  request: Request<Args>,
  toItem: (row: Row) => Item,
  failureText: string,
) {
  return fromRows(request, (rows: Row[]) => rows.map(toItem), failureText);
}

export const codeAndName = ({ code, name }: { code: string; name: string }) => ({ _id: code, value: name });
export const typeAndValue = ({ type, value }: { type: string; value: string }) => ({ _id: type, value });
export const asReceived = <Row>(row: Row) => row;
