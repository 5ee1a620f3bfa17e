/**
 * Runs work that only one browser tab may do at a time. A phone needs no lock for this, because the app runs only once.
 */
export const inOneTab = (_name: string, work: () => Promise<void>): Promise<void> => work();
