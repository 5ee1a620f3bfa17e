import { memberOf } from '@/core/values/outsideValues';
import { asCount, asListOf, type Reader } from '@/core/values/readers';
import { isCommonMastersResponseValid, type ServiceResult } from '@/services/serviceResult';
import { mustAnswer } from './operation';
import { type Request } from './requests';

/** The rows that an answer of the common masters has on this page, and how many there are on all. */
export type MasterRows<Row> = { data: Row[]; totalRecords?: number };

/**
 * A read of the common masters: an answer without a list is a failure with the given text. `response` holds the rows,
 * from which `data` is made.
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

/** Every row made into an option. */
export const options = <Args extends unknown[], Item>(
  request: Request<Args>,
  asItem: Reader<Item>,
  failureText: string,
) => fromRows(request, asItem, items => items, failureText);
