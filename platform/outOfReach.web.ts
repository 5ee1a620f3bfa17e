/** For the box around what is out of sight: the Tab key passes it by, instead of scrolling there. */
export const outOfReach = (isOutOfSight: boolean) => ({ inert: isOutOfSight });
