/** Does nothing, because on a phone the Space key of a keyboard already presses the focused control. */
export function pressWithSpace() {}
