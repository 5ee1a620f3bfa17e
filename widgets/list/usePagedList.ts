import { usePart } from '@/core/screen/screenStore';
import { type PagedList, type PagedListState } from './pagedList';

const whole = <State>(state: State) => state;

/** Returns the whole state of a list that its screen has created. Re-renders with every change. */
export const usePagedList = <Body extends object, Row extends { _id: string }>(list: PagedList<Body, Row>) =>
  usePart(list, whole<PagedListState<Body, Row>>);

/** Tells whether a row is ticked. A tick then re-renders only its row. */
export const useIsTicked = <Body extends object, Row extends { _id: string }>(
  list: PagedList<Body, Row>,
  id: string,
) => usePart(list, ({ ticks }) => ticks.ids.includes(id));
