/** A browser has its Tab key. */
export const hasNextKey = false;
export const leadsToNextField = {};
