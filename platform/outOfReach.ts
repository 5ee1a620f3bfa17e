/**
 * Props of a box whose content can be outside the visible area, such as a closed drawer. Empty on a phone: the Tab key
 * of a keyboard skips hidden content, and a screen reader scrolls to it.
 */
export const outOfReach = (_isOutOfSight: boolean) => ({});
