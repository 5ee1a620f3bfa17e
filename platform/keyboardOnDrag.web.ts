/**
 * Dragging doesn't close the keyboard: a browser also reports a drag when it scrolls to a field, which would then lose
 * the focus again.
 */
export const keyboardOnDrag = 'none';
