/** Setting of scrollable pages with fields: dragging the page closes the keyboard. */
export const keyboardOnDrag = 'on-drag';
