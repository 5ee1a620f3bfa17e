import { createScreenStore } from './screenStore';

/** How often a form has come to its end after its user had left it. What shows instead was read before that. */
export const lateSaves = createScreenStore((count: number, _saved: void) => count + 1, 0);
