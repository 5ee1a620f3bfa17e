/** What becomes of the keyboard when a page with fields is dragged. */
export const keyboardOnDrag = 'on-drag';
