const pattern = [
  5, 14, 7, 18, 9, 5, 12, 22, 7, 16, 5, 9, 14, 7, 20, 5, 12, 9, 16, 7, 5, 18, 9, 7, 14, 5, 12, 20, 9, 5,
];

/** Returns the heights of a slider's tick marks, one for every 12 points of its width. */
export const tickHeights = (width: number): number[] =>
  width > 0
    ? Array.from(
        { length: Math.max(1, Math.floor(width / 12)) },
        (_, at) => pattern[at % pattern.length] ?? 0,
      )
    : [];
