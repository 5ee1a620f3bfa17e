/**
 * Distances: `sm` between lines that belong together, `md` between neighbours, `lg` to the edge or to the next group.
 */
export const space = { sm: 4, md: 10, lg: 20 } as const;

/** Corner radii: `sm` for small elements, `md` for fields, buttons and cards, `lg` for windows over the screen. */
export const corner = { sm: 5, md: 10, lg: 15 } as const;

/**
 * Colours for text and icons: `alert` for what is wrong or overdue, `fine` for what is in order. Text in these colours
 * is readable on white and on tinted backgrounds.
 */
export const signal = { alert: '#C60034', fine: '#0A7A45' } as const;

/** The minimum height of a `StatusChip`, and the height of one-line texts with `globalStyles.chipStyle`. */
export const CHIP_HEIGHT = 26;
