import { createAction } from '@reduxjs/toolkit';

/** Restores the slices that the last run of the app has stored. */
export const slicesRestored = createAction<Record<string, object>>('persistence/restored');
