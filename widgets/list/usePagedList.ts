import { useState, useSyncExternalStore } from 'react';
import { createPagedList, type FetchPage } from './pagedList';

/** The rows of a list that is loaded page by page, and what loads them. */
export function usePagedList<Body extends object, Row extends { _id: string }>(
  fetchPage: FetchPage<Body, Row>,
) {
  const [{ watch, read, ...loads }] = useState(() => createPagedList(fetchPage));
  return { ...useSyncExternalStore(watch, read), ...loads };
}
