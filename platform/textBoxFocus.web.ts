/** Whether keys of the keyboard go into a text box. */
export const isTextBoxFocused = () => document.activeElement instanceof HTMLInputElement;
