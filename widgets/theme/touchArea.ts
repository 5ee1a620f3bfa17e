/** What a finger hits reliably, in points. */
const SMALLEST_TOUCH_AREA = 44;

/** How far the touch area of something small reaches beyond it. */
export const touchAreaAround = (size: number) => Math.max(0, Math.ceil((SMALLEST_TOUCH_AREA - size) / 2));

/** As `onStartShouldSetResponder`: a touch on the view is its own, and nothing around it reacts. */
export const keepTouch = () => true;
