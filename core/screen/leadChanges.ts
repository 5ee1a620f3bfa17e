import { createScreenStore } from './screenStore';

/** Counts how often an enquiry or its sale was saved. Everything that shows enquiries is stale after each change. */
export const leadChanges = createScreenStore((count: number, _saved: void) => count + 1, 0);
