import { type PayloadAction } from '@reduxjs/toolkit';

/**
 * Returns a reducer that replaces one field with its payload. Call it as `replaceField<State>()('field')`: with two
 * calls, TypeScript infers the field's type, and only the state's type has to be given.
 */
export const replaceField =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, action: PayloadAction<Exclude<State[Field], undefined>>) => {
    // Freeze only the payload itself. The store skips frozen values. Otherwise, it would also freeze the payload's
    // members, such as each row of the catalogue, which is slow.
    Object.freeze(action.payload);
    state[field] = action.payload;
  };
