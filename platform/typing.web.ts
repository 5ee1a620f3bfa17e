/**
 * Tells whether the user is typing. A browser doesn't report whether the keyboard is open, so check whether a text box
 * has the focus.
 */
export const isTyping = () => !!document.activeElement?.matches('input, textarea');
