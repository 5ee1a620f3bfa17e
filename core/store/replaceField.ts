import { type PayloadAction } from '@reduxjs/toolkit';

/** A reducer that puts its payload in place of one field. */
export const replaceField =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, action: PayloadAction<Exclude<State[Field], undefined>>) => {
    state[field] = action.payload;
  };
