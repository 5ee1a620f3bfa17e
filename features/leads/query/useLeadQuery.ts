import { useEffect, useState } from 'react';
import { createLeadQuery, type LeadListSource } from './leadQuery';

/** A screen's list of leads. */
export function useLeadQuery<Body extends object, Row extends { _id: string }, SortKey extends string>(
  source: LeadListSource<Body, Row, SortKey>,
) {
  const [query] = useState(() => createLeadQuery(source));
  useEffect(() => query.stop, [query]);
  return query;
}
