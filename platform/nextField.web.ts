/** A browser needs no such key, because it has the Tab key. */
export const hasNextKey = false;
export const leadsToNextField = {};
