/** The smallest size that a finger hits reliably, in points. */
const SMALLEST_TOUCH_AREA = 44;

/** Returns how far the touch area of a small button must reach beyond the button's edges. */
export const touchAreaAround = (size: number) => Math.max(0, Math.ceil((SMALLEST_TOUCH_AREA - size) / 2));

/**
 * Pass it as `onStartShouldSetResponder` to a view that should take touches, so that nothing around the view reacts.
 */
export const keepTouch = () => true;
