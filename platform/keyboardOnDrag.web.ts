/** A browser takes the scrolling that brings a field into view for a drag: the field would lose the focus again. */
export const keyboardOnDrag = 'none';
