import { type PayloadAction } from '@reduxjs/toolkit';

/**
 * Returns a reducer that replaces one field with its payload. It takes two calls, so that only the state's type has to
 * be given and the field's type is inferred.
 */
export const replaceField =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, action: PayloadAction<Exclude<State[Field], undefined>>) => {
    // Freeze the payload here, without its members. Otherwise the store would freeze it, and walk through all rows of
    // the catalogue to do so.
    Object.freeze(action.payload);
    state[field] = action.payload;
  };
