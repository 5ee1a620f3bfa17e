import { createScreenStore } from '@/core/screen/screenStore';

/** Why a form was refused last: the member of its section that the fault is about. Each refusal is another object. */
export type Refusal = { field: string; part: string | number };

export const refusals = createScreenStore<Refusal | undefined, Refusal>((_before, now) => now, undefined);
