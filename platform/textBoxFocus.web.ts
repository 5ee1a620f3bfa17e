/** Tells whether a text box has the focus. */
export const isTextBoxFocused = () => document.activeElement instanceof HTMLInputElement;
