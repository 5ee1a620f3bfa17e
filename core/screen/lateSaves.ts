import { createScreenStore } from './screenStore';

/**
 * Counts the forms whose saving ended after the user had left them. Lists reload when the number changes, because they
 * were loaded before the save.
 */
export const lateSaves = createScreenStore((count: number, _saved: void) => count + 1, 0);
