import { createScreenStore } from './screenStore';

/**
 * Counts how often an enquiry or a sale (the record from the pre-booking to the delivery) was saved. Screens that show
 * either of them reload when the number changes.
 */
export const leadChanges = createScreenStore((count: number, _saved: void) => count + 1, 0);
