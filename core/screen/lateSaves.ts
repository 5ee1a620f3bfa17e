import { createScreenStore } from './screenStore';

/**
 * Counts the forms that were saved after the user had left them. Lists that were loaded before such a save are stale.
 */
export const lateSaves = createScreenStore((count: number, _saved: void) => count + 1, 0);
