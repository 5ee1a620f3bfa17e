/**
 * Props of a box whose content can be outside the visible area, such as a closed drawer. Empty on a phone, because
 * there the Tab key of a keyboard already skips hidden content, and a screen reader scrolls to it.
 */
export const outOfReach = (_isOutOfSight: boolean) => ({});
