/**
 * Props of a box whose content is out of sight. A phone needs none: a keyboard's Tab key skips the content, and a
 * screen reader brings it into view.
 */
export const outOfReach = (_isOutOfSight: boolean) => ({});
