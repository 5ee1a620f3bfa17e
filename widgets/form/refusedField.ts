import { createScreenStore } from '@/core/screen/screenStore';

/**
 * The field whose validation error was shown last. Each error creates a new object, so that subscribers are notified
 * even if the same field has an error again.
 */
export type Refusal = { field: string; part: string | number };

export const refusals = createScreenStore<Refusal | undefined, Refusal>((_before, now) => now, undefined);
