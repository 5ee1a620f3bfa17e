import { type Context } from 'hono';
import { refuse } from './refusal';

export const query = (c: Context, name: string): string =>
  c.req.query(name) || refuse(400, `"${name}" is missing`);

/** Returns the page of the rows that is requested with "pageNumber" and "pageSize", or all rows if both are missing. */
export function paged<Row>(c: Context, rows: Row[]) {
  const size = Number(c.req.query('pageSize') ?? rows.length);
  const page = Number(c.req.query('pageNumber') ?? 1);
  if (!(size >= 0 && page >= 1)) refuse(400, '"pageNumber" and "pageSize" must be positive numbers');
  return { data: rows.slice((page - 1) * size, page * size), totalRecords: rows.length };
}
