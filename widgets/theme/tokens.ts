/** Distances: between lines that belong together, between neighbours, and to the edge or to the next group. */
export const space = { sm: 4, md: 10, lg: 20 } as const;

/** Corners: of small marks, of fields, buttons and cards, and of windows over the screen. */
export const corner = { sm: 5, md: 10, lg: 15 } as const;

/** What is wrong or overdue, and what is fine: as text, too, readable on white and on the tinted grounds. */
export const signal = { alert: '#C60034', fine: '#0A7A45' } as const;

/** Of every chip, whatever its text's size. */
export const CHIP_HEIGHT = 26;
