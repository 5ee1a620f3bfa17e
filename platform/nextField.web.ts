/** A browser needs no key that moves to the next field, because it has the Tab key. */
export const hasNextKey = false;
export const leadsToNextField = {};
