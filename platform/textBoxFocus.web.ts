/** Tells whether typed keys go into a text box. */
export const isTextBoxFocused = () => document.activeElement instanceof HTMLInputElement;
