import { createScreenStore } from '@/core/screen/screenStore';

/**
 * The field because of which a form was last refused. Each refusal is a new object, so that subscribers notice when the
 * same field is refused again.
 */
export type Refusal = { field: string; part: string | number };

export const refusals = createScreenStore<Refusal | undefined, Refusal>((_before, now) => now, undefined);
