/** The ticked rows of a list. */
export type Ticks = {
  /** The ids of the ticked rows, in the order in which they were ticked. */
  ids: readonly string[];
  /** Whether all rows were ticked with a single tap. Rows that are ticked one by one never count as all. */
  asAll: boolean;
};

type Row = { _id: string };
type TickedList<ListRow extends Row> = { rows: readonly ListRow[]; ticks: Ticks };

export const unticked: Ticks = { ids: [], asAll: false };

export const tickOrUntick = ({ ids }: Ticks, id: string): Ticks => ({
  ids: ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id],
  asAll: false,
});

/** Returns the ticks whose rows still exist after a reload. */
export function stillTicked(rows: readonly Row[], { ids, asAll }: Ticks): Ticks {
  const known = new Set(rows.map(row => row._id));
  return { ids: ids.filter(id => known.has(id)), asAll };
}

/** Returns the state of the check box that ticks all rows. */
export function tickState({ rows, ticks: { ids, asAll } }: TickedList<Row>) {
  if (ids.length === 0) return 'unchecked';
  return asAll && ids.length === rows.length ? 'checked' : 'indeterminate';
}

/** Returns the current records of the ticked rows. */
export function tickedRows<ListRow extends Row>({ rows, ticks }: TickedList<ListRow>): ListRow[] {
  const byId = new Map(rows.map(row => [row._id, row]));
  return ticks.ids.flatMap(id => byId.get(id) ?? []);
}
