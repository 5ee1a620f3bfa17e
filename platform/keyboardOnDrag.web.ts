/**
 * Setting of scrollable pages with fields: dragging doesn't close the keyboard. Browsers also report a drag when they
 * scroll to a field that was just tapped, and this field would lose the focus again.
 */
export const keyboardOnDrag = 'none';
