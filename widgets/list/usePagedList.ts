import { useState, useSyncExternalStore } from 'react';
import { createPagedList, type FetchPage } from './pagedList';

export function usePagedList<Body extends object, Row extends { _id: string }>(
  fetchPage: FetchPage<Body, Row>,
) {
  const [list] = useState(() => createPagedList(fetchPage));
  return { list, shown: useSyncExternalStore(list.watch, list.read) };
}
