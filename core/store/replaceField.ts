import { type PayloadAction } from '@reduxjs/toolkit';

/**
 * A reducer that puts its payload in place of one field. The state's type comes in a call of its own, so that the
 * field's needn't be written.
 */
export const replaceField =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, action: PayloadAction<Exclude<State[Field], undefined>>) => {
    // Frozen, a list of the catalogue isn't walked through by the store, which freezes whatever isn't.
    Object.freeze(action.payload);
    state[field] = action.payload;
  };
