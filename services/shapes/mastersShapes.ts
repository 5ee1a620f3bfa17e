import { memberOf } from '@/core/values/outsideValues';
import { asCount, asListOf, type Reader } from '@/core/values/readers';
import { isCommonMastersResponseValid, type ServiceResult } from '@/services/serviceResult';
import { mustAnswer } from './operation';
import { type Request } from './requests';

/** One page of a list from the common masters service, and the number of rows on all pages. */
export type MasterRows<Row> = { data: Row[]; totalRecords?: number };

/**
 * Creates an operation that loads a list from the common masters service. It fails with the given text if the response
 * contains no list. `toData` turns the rows into the result's `data`; the original rows are in `response`.
 */
export function fromRows<Args extends unknown[], Row, Data>(
  request: Request<Args>,
  asRow: Reader<Row>,
  toData: (rows: Row[], answer: MasterRows<Row>) => Data,
  failureText: string,
) {
  const asRows = asListOf(asRow);
  const ask = mustAnswer(request, failureText, {
    data: (body): MasterRows<Row> => ({
      data: asRows(memberOf(body, 'data')),
      totalRecords: asCount(memberOf(body, 'totalRecords')),
    }),
    refuses: body => !isCommonMastersResponseValid(body) || !Array.isArray(memberOf(body, 'data')),
  });
  return async (...args: Args): Promise<ServiceResult<Data, string, MasterRows<Row>>> => {
    const result = await ask(...args);
    if (result.error) return result;
    return {
      error: false,
      data: result.data && toData(result.data.data, result.data),
      response: result.data,
    };
  };
}

/** Creates an operation that loads a list and turns every row into an option. */
export const options = <Args extends unknown[], Item>(
  request: Request<Args>,
  asItem: Reader<Item>,
  failureText: string,
) => fromRows(request, asItem, items => items, failureText);
