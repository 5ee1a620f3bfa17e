import { usePart } from '@/core/screen/screenStore';
import { type PagedList, type PagedListState } from './pagedList';

const whole = <State>(state: State) => state;

/** What a list holds that its screen has made. */
export const usePagedList = <Body extends object, Row extends { _id: string }>(list: PagedList<Body, Row>) =>
  usePart(list, whole<PagedListState<Body, Row>>);

/** For a row's box: a tick draws that row alone. */
export const useIsTicked = <Body extends object, Row extends { _id: string }>(
  list: PagedList<Body, Row>,
  id: string,
) => usePart(list, ({ ticks }) => ticks.ids.includes(id));
