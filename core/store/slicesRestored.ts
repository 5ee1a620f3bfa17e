import { createAction } from '@reduxjs/toolkit';

/** Carries the slices as the last run left them. */
export const slicesRestored = createAction<Record<string, object>>('persistence/restored');
