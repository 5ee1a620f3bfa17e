/** A browser has its Tab key. */
export const leadsToNextField = {};
