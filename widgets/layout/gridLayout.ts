export type GridColumns = number | { small?: number; medium?: number; large?: number };

/** Returns how many columns a grid has in a window, and the gap between its cells. */
export function gridLayout(columns: GridColumns, gap: number, windowWidth: number) {
  if (typeof columns === 'number') return { count: columns, gap };
  const { small, medium, large } = columns;
  if (windowWidth < 768) return { count: small || 1, gap: 0 };
  if (windowWidth <= 1024) return { count: medium || small || 1, gap };
  return { count: large || medium || small || 1, gap };
}
