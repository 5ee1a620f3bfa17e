/** Work that only one tab of the browser may do at a time. A phone runs the app once. */
export const inOneTab = (_name: string, work: () => Promise<void>): Promise<void> => work();
