import { useState, useSyncExternalStore } from 'react';
import { createPagedList, type FetchPage, type PagedListState } from './pagedList';

type WatchedList<Body, Row> = {
  watch: (watcher: () => void) => () => void;
  read: () => PagedListState<Body, Row>;
};

/** What a list holds that its screen has made. */
export const usePagedListState = <Body, Row>({ watch, read }: WatchedList<Body, Row>) =>
  useSyncExternalStore(watch, read);

/** The rows of a list that is loaded page by page, and what loads them. */
export function usePagedList<Body extends object, Row extends { _id: string }>(
  fetchPage: FetchPage<Body, Row>,
) {
  const [{ watch, read, ...loads }] = useState(() => createPagedList(fetchPage));
  return { ...usePagedListState({ watch, read }), ...loads };
}
