import { useState } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { createPagedList, type FetchPage, type PagedList, type PagedListState } from './pagedList';

const whole = <State>(state: State) => state;

/** What a list holds that its screen has made. */
export const usePagedListState = <Body extends object, Row extends { _id: string }>(
  list: PagedList<Body, Row>,
) => usePart(list, whole<PagedListState<Body, Row>>);

/** The rows of a list that is loaded page by page, and what loads them. */
export function usePagedList<Body extends object, Row extends { _id: string }>(
  fetchPage: FetchPage<Body, Row>,
) {
  const [list] = useState(() => createPagedList(fetchPage));
  return { ...list, ...usePagedListState(list) };
}

/** For a row's box: a tick draws that row alone. */
export const useIsTicked = <Body extends object, Row extends { _id: string }>(
  list: PagedList<Body, Row>,
  id: string,
) => usePart(list, ({ ticks }) => ticks.ids.includes(id));
