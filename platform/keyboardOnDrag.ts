/** The keyboard closes when a page with fields is dragged. */
export const keyboardOnDrag = 'on-drag';
