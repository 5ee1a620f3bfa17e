import { type Fields, number, optionalDay, optionalNumber, optionalText, texts } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';

export const pageSize = 20;

/** Whether a row has one of the wanted ids. */
export type RowFilter<Row> = (row: Row, wanted: string[]) => boolean;

/** What a list can be asked for, by the names of the request's members. */
export type ListRules<Row> = {
  filters: Record<string, RowFilter<Row>>;
  /** Ascending orders; the request's member says 1 for the usual direction and -1 for the other. */
  orders: Record<string, (one: Row, other: Row) => number>;
  /** What the search looks through. */
  searched: (row: Row) => (string | undefined)[];
  /** The day that a range of dates is about. */
  day: (row: Row, query: Fields) => string;
  /** Members without an effect of their own. */
  others: string[];
};

const paging = ['page', 'total_count_only', 'fromDate', 'toDate', 'search'];

/** The rows that a request asks for, sorted, on all pages. Counts and lists both come from here. */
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

  // All sample addresses end alike: only who types the "@" means that part.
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

/** One page as the services answer it; all rows when no page is asked for, none when only their number is. */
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
