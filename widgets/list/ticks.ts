/** What is ticked in a list. */
export type Ticks = {
  /** In the order of ticking. */
  ids: readonly string[];
  /** All rows were ticked at once. One by one they never count as all. */
  asAll: boolean;
};

type Row = { _id: string };
type TickedList<ListRow extends Row> = { rows: readonly ListRow[]; ticks: Ticks };

export const unticked: Ticks = { ids: [], asAll: false };

export const tickOrUntick = ({ ids }: Ticks, id: string): Ticks => ({
  ids: ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id],
  asAll: false,
});

/** What is left once the rows have been renewed. */
export function stillTicked(rows: readonly Row[], { ids, asAll }: Ticks): Ticks {
  const known = new Set(rows.map(row => row._id));
  return { ids: ids.filter(id => known.has(id)), asAll };
}

/** How the box that stands for all rows looks. */
export function tickState({ rows, ticks: { ids, asAll } }: TickedList<Row>) {
  if (ids.length === 0) return 'unchecked';
  return asAll && ids.length === rows.length ? 'checked' : 'indeterminate';
}

/** The ticked records, as they are now. */
export function tickedRows<ListRow extends Row>({ rows, ticks }: TickedList<ListRow>): ListRow[] {
  const byId = new Map(rows.map(row => [row._id, row]));
  return ticks.ids.flatMap(id => byId.get(id) ?? []);
}
