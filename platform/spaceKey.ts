/** Does nothing, because on a phone the Space key already presses whatever has the focus. */
export function pressWithSpace() {}
