import { createScreenStore } from '@/core/screen/screenStore';

/**
 * The field because of which a form was last refused, by its name in the section. Each refusal is a new object, so that
 * subscribers notice a repeated one.
 */
export type Refusal = { field: string; part: string | number };

export const refusals = createScreenStore<Refusal | undefined, Refusal>((_before, now) => now, undefined);
