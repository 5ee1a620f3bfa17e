/** A phone presses whatever has the focus by itself. */
export function pressWithSpace() {}
