/** A browser knows of no keyboard, only which field has the focus. */
export const isTyping = () => !!document.activeElement?.matches('input, textarea');
