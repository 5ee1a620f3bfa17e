/** Props of a box whose content is out of sight. They make the Tab key skip the content instead of scrolling there. */
export const outOfReach = (isOutOfSight: boolean) => ({ inert: isOutOfSight });
