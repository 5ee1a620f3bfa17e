type Size = { width: number; height: number };
/** Position and size of a button or view in the window. `x` and `y` are the position of its upper left corner. */
export type Box = Size & { x: number; y: number };

/** Minimum distance between a popup and the edges of the window. */
const EDGE = 10;
/** Distance between a popup and its button. */
const GAP = 4;

/**
 * Returns the position of a popup: above or below its button, where there is more room, and aligned with the left or
 * right edge of the button, whichever is nearer to the edge of the window. Only these two edges of the popup are fixed,
 * so that it can grow away from the button, whatever its size.
 */
export function popupPlace(button: Box, window: Size) {
  const above = button.y;
  const below = window.height - (button.y + button.height);
  const left = Math.max(EDGE, button.x);
  const right = Math.max(EDGE, window.width - (button.x + button.width));
  return {
    ...(below >= above
      ? { top: button.y + button.height + GAP }
      : { bottom: window.height - button.y + GAP }),
    ...(left <= right ? { left } : { right }),
    maxHeight: Math.max(above, below) - GAP - EDGE,
    maxWidth: window.width - Math.min(left, right) - EDGE,
  };
}
