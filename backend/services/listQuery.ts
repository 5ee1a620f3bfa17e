import { type Fields, number, optionalDay, optionalNumber, optionalText, texts } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';

export const pageSize = 20;

/** Tells whether a row has one of the wanted ids. */
export type RowFilter<Row> = (row: Row, wanted: string[]) => boolean;

/** Filters and sort orders that a list supports, under their names in the request */
export type ListRules<Row> = {
  filters: Record<string, RowFilter<Row>>;
  /**
   * Sort orders, each in its usual direction. The request's member is 1 for this direction and -1 for the opposite one.
   */
  orders: Record<string, (one: Row, other: Row) => number>;
  /** Texts that the search looks through */
  searched: (row: Row) => (string | undefined)[];
  /** Returns the day of a row that is compared with the requested date range */
  day: (row: Row, query: Fields) => string;
  /** Fields that a request may contain, but that change nothing */
  others: string[];
};

const paging = ['page', 'total_count_only', 'fromDate', 'toDate', 'search'];

/** Returns all matching rows, sorted, before paging. Lists and counts both use it, so that they agree. */
export function select<Row>(rows: Row[], query: Fields, rules: ListRules<Row>): Row[] {
  const { filters, orders, searched, day, others } = rules;
  const known = [...Object.keys(filters), ...Object.keys(orders), ...others, ...paging];
  const unknown = Object.keys(query).find(name => !known.includes(name));
  if (unknown) refuse(400, `"${unknown}" is nothing that this list can be asked for`);

  const wanted = Object.keys(filters)
    .map(name => ({ fits: filters[name], ids: texts(query, name) }))
    .filter(({ ids }) => ids.length > 0);
  const [from, to] = [optionalDay(query, 'fromDate'), optionalDay(query, 'toDate')];
  const search = optionalText(query, 'search').trim().toLowerCase();

  // All sample e-mail addresses share one domain, so it is searched only if the search contains an "@".
  const ownPart = (text: string) => (search.includes('@') ? text : text.replace(/@.*/, '')).toLowerCase();

  const found = rows.filter(row => {
    const own = from || to ? day(row, query) : '';
    return (
      wanted.every(({ fits, ids }) => fits?.(row, ids)) &&
      (!from || own >= from) &&
      (!to || (own !== '' && own <= to)) &&
      (!search || searched(row).some(text => text && ownPart(text).includes(search)))
    );
  });

  const order = Object.keys(orders).find(name => name in query);
  const compare = order && orders[order];
  return compare ? found.sort((one, other) => compare(one, other) * number(query, order)) : found;
}

/** Responds with one page of rows. Without a page number it returns all rows, and with `total_count_only` none. */
export function answerList<Row>(found: Row[], query: Fields) {
  const page = optionalNumber(query, 'page');
  const rows = page === undefined ? found : found.slice((page - 1) * pageSize, page * pageSize);
  return {
    error: false,
    message: ['Success'],
    data: optionalNumber(query, 'total_count_only') === 1 ? [] : rows,
    count: found.length,
  };
}

export const byText =
  <Row>(text: (row: Row) => string) =>
  (one: Row, other: Row) =>
    text(one) < text(other) ? -1 : text(one) > text(other) ? 1 : 0;

export const newestFirst = <Row>(time: (row: Row) => string) => {
  const oldestFirst = byText(time);
  return (one: Row, other: Row) => oldestFirst(other, one);
};
