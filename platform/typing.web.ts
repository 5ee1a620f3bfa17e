/** Tells whether the user is typing. A browser doesn't report the keyboard, only which field has the focus. */
export const isTyping = () => !!document.activeElement?.matches('input, textarea');
