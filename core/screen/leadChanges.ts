import { createScreenStore } from './screenStore';

/** How often something was saved about an enquiry or its sale. Whatever shows one is out of date from then on. */
export const leadChanges = createScreenStore((count: number, _saved: void) => count + 1, 0);
