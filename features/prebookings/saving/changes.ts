let count = 0;

/** Something may have been saved about a pre-booking: lists that show it are out of date. */
export const notePrebookingChange = () => {
  count += 1;
};

/** A list compares it with what it was when it loaded. */
export const countPrebookingChanges = () => count;
