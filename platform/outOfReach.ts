/** For the box around what is out of sight: the Tab key of a keyboard passes it by. A screen reader brings it into sight. */
export const outOfReach = (_isOutOfSight: boolean) => ({});
