/**
 * Props of a box whose content can be outside the visible area, such as a closed drawer. They make the Tab key skip
 * hidden content. Otherwise the browser would scroll to it.
 */
export const outOfReach = (isOutOfSight: boolean) => ({ inert: isOutOfSight });
