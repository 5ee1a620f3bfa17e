import { trackAnswers } from '@/core/screen/lateAnswers';
import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { type ServiceResult } from '@/services/serviceResult';
import { stillTicked, type Ticks, tickOrUntick, unticked } from './ticks';

/** A service may answer an empty list with null. */
export type FetchPage<Body, Row> = (
  body: Body & { page: number },
) => Promise<ServiceResult<{ data?: Row[] | null; count?: number | null }>>;

export type PagedListState<Body, Row> = {
  rows: Row[];
  /** Of all pages, as the first one says: some services count there only. */
  total: number;
  /** What the rows answer; the same object as long as the view keeps its place. */
  body?: Body;
  /** The last page that brought rows. */
  page: number;
  /** Another list is on its way, and nobody can use the rows meanwhile. */
  isLoading: boolean;
  /** Why the rows don't answer what was asked last. */
  failure?: string;
  isNextPageLoading: boolean;
  nextPageFailure?: string;
  ticks: Ticks;
};

/** Whether it is known how many rows there are. Before the first answer and after a failure, none isn't zero. */
export const isCounted = ({ rows, body, failure }: PagedListState<object, unknown>) =>
  rows.length > 0 || (body !== undefined && failure === undefined);

/** Quiet loads leave the rows usable until they are replaced. */
export type LoadManner = 'quietly' | undefined;

export type PagedList<Body extends object, Row extends { _id: string }> = ReturnType<
  typeof createPagedList<Body, Row>
>;

const noRows = {
  rows: [],
  total: 0,
  page: 1,
  body: undefined,
  isNextPageLoading: false,
  nextPageFailure: undefined,
  ticks: unticked,
};

/**
 * The rows of a list that its service answers page by page. A newer load overtakes whatever is under way. Rows that
 * can't be replaced stay, except those of another outlet.
 */
export function createPagedList<Body extends object, Row extends { _id: string }>(
  fetchPage: FetchPage<Body, Row>,
) {
  type State = PagedListState<Body, Row>;
  const { change, ...store } = createScreenStore<State, Partial<State>>(mergeState, {
    ...noRows,
    isLoading: false,
  });
  const { read } = store;
  const track = trackAnswers();
  let areRowsOfThisOutlet = () => true;
  let newestLoad: Promise<boolean> | undefined;
  /** What the user wants to see, whether or not it could be had. */
  let wanted: Body | undefined;

  /** Answers whether the list shows what was asked for. */
  function load(body: Body, pages: number, manner: LoadManner): Promise<boolean> {
    const isOfThisOutlet = track('list');
    if (manner !== 'quietly') change({ isLoading: true });
    const thisLoad: Promise<boolean> = fetchPages(body, pages).then(answer => {
      if (newestLoad !== thisLoad) return false;
      newestLoad = undefined;
      return show(isOfThisOutlet() ? answer : {});
    });
    newestLoad = thisLoad;
    return thisLoad;
  }

  /** All pages at once; together they are one answer. */
  async function fetchPages(body: Body, pages: number) {
    const numbers = Array.from({ length: pages }, (_, index) => index + 1);
    const results = await Promise.all(numbers.map(page => fetchPage({ ...body, page })));
    const list = { body, rows: new Array<Row>(), total: 0, page: 1 };
    for (const [index, result] of results.entries()) {
      if (result.error) return { failure: result.message };
      if (!result.data) return {}; // cancelled with the session
      const rows = withRows(list.rows, result.data.data);
      if (index === 0) list.total = result.data.count ?? 0;
      if (rows !== list.rows) Object.assign(list, { rows, page: index + 1 });
    }
    return { list };
  }

  function show({ list, failure }: Awaited<ReturnType<typeof fetchPages>>): boolean {
    toast.leaveToPage(failure);
    if (!list) {
      change({ ...(areRowsOfThisOutlet() ? {} : noRows), isLoading: false, ...(failure && { failure }) });
      return false;
    }
    const { body, ticks } = read();
    areRowsOfThisOutlet = track('rows');
    change({
      ...noRows,
      ...list,
      isLoading: false,
      ticks: list.body === body ? stillTicked(list.rows, ticks) : unticked,
      // Rows that were merely brought up to date still aren't those that the user wanted.
      ...(list.body === wanted && { failure: undefined }),
    });
    return true;
  }

  /** Whether the rows answer just that. */
  const isShown = (body: Body) =>
    areRowsOfThisOutlet() && JSON.stringify(body) === JSON.stringify(read().body);

  /** Whoever is sent to the list, rather than back to it, finds its first row: one page is enough then. */
  function beginAtTop() {
    const { body } = read();
    if (body) change({ body: { ...body }, page: 1 });
  }

  /** Another list will be asked for as soon as it is known which. Whatever is on its way doesn't count any more. */
  function awaitList() {
    newestLoad = undefined;
    change({ isLoading: true });
  }

  /** Another list, from its first page. */
  function loadList(body: Body, manner?: LoadManner) {
    wanted = body;
    return load(body, 1, manner);
  }

  /**
   * The list as it is now, with as many pages as are shown: whoever comes back finds the place again. Without a body it
   * is the list that is shown, whatever was asked for since.
   */
  async function reloadList(body?: Body): Promise<boolean> {
    if (!body) while (newestLoad) await newestLoad;
    const shown = read();
    const isSame = !body || isShown(body);
    const asked = isSame ? shown.body : body;
    if (!asked) return false;
    if (body) wanted = asked;
    // Nobody should open what another outlet's list still shows. Before the first answer a quiet load would show nothing.
    const isShownUsable = shown.body !== undefined && areRowsOfThisOutlet();
    return load(asked, isSame ? shown.page : 1, isShownUsable ? 'quietly' : undefined);
  }

  /** Waits for a load under way, and continues the list if it is still the same. */
  async function loadNextPage() {
    const { body } = read();
    while (newestLoad) await newestLoad;
    const { rows, total, page, isNextPageLoading, ...shown } = read();
    if (!body || shown.body !== body || isNextPageLoading || rows.length >= total) return;
    change({ isNextPageLoading: true, nextPageFailure: undefined });
    const result = await fetchPage({ ...body, page: page + 1 });
    if (read().rows !== rows || !areRowsOfThisOutlet()) return;
    if (result.error) {
      toast.leaveToPage(result.message);
      return change({ isNextPageLoading: false, nextPageFailure: result.message });
    }
    const more = result.data?.data ?? [];
    // Also past a page of mere repeats: the one after it may have new rows.
    change({
      isNextPageLoading: false,
      rows: withRows(rows, more),
      ...(more.length > 0 && { page: page + 1 }),
    });
  }

  /**
   * Asks again for what couldn't be had. What is on its way may have been lost with the connection. Rows that are ticked
   * are for the user to give up.
   */
  async function loadMissing() {
    await undefined; // a screen that loads anew by itself comes first
    while (newestLoad) await newestLoad;
    const { rows, ticks, failure, nextPageFailure } = read();
    if (failure === undefined) return nextPageFailure === undefined ? undefined : loadNextPage();
    if (wanted && ticks.ids.length === 0) await (rows.length > 0 ? reloadList(wanted) : loadList(wanted));
  }

  return {
    ...store,
    isShown,
    beginAtTop,
    awaitList,
    loadList,
    reloadList,
    loadNextPage,
    loadMissing,

    /** A row that the back end has no more. */
    removeRow(id: string) {
      const { rows, total } = read();
      const left = rows.filter(row => row._id !== id);
      // A page on its way continues the rows as they were; it is asked for again.
      if (left.length < rows.length) change({ rows: left, total: total - 1, isNextPageLoading: false });
    },

    tick: (id: string) => change({ ticks: tickOrUntick(read().ticks, id) }),
    tickAll: (rows: readonly Row[] = read().rows) =>
      change({ ticks: { ids: rows.map(row => row._id), asAll: true } }),
    untickAll: () => change({ ticks: unticked }),
  };
}

/**
 * The rows with those of a further page. A record made meanwhile moves the others on, so that a page begins with rows of
 * the one before. Without a new row they are the same object: the view asks for more whenever it gets others.
 */
function withRows<Row extends { _id: string }>(rows: Row[], page: Row[] | null | undefined): Row[] {
  const known = new Set(rows.map(row => row._id));
  const more = page?.filter(row => !known.has(row._id)) ?? [];
  return more.length > 0 ? [...rows, ...more] : rows;
}
