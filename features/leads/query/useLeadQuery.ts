import { useEffect, useState } from 'react';
import { createLeadQuery, type LeadListSource } from './leadQuery';

/** Creates a screen's list of leads. When the screen is closed, a search that hasn't started yet is cancelled. */
export function useLeadQuery<Body extends object, Row extends { _id: string }, SortKey extends string>(
  source: LeadListSource<Body, Row, SortKey>,
) {
  const [query] = useState(() => createLeadQuery(source));
  useEffect(() => query.stop, [query]);
  return query;
}
