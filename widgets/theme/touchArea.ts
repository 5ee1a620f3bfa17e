/** The smallest size that a finger hits reliably, in points. */
const SMALLEST_TOUCH_AREA = 44;

/** Returns how far the touch area of something small must reach beyond its edges. */
export const touchAreaAround = (size: number) => Math.max(0, Math.ceil((SMALLEST_TOUCH_AREA - size) / 2));

/** For `onStartShouldSetResponder`: the view takes the touch, so that nothing around it reacts. */
export const keepTouch = () => true;
