type Size = { width: number; height: number };
/** Where something lies in the window, by its upper left corner. */
export type Box = Size & { x: number; y: number };

/** What stays free between a popup and the edges of the window. */
const EDGE = 10;
/** Between a popup and its button. */
const GAP = 4;

/**
 * Where a popup hangs from its button: on the side with more room, lined up with the nearer edge. It is held there, so
 * that it can grow away from the button without its size being known.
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
