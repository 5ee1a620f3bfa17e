import { isPrebookingFieldShown, isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { type PrebookingField, type RequirablePrebookingField } from '@/core/settings/switchKeys';

const isBlank = (value: unknown) =>
  value === null || value === undefined || (typeof value === 'string' && !value.trim());

/** What holds for every field of a pre-booking. A form may hide fields on its own account. */
export const createFieldRules = (isShown: (field: PrebookingField) => boolean = isPrebookingFieldShown) => ({
  isShown,

  /** Whether the field shows and has to be filled. */
  isRequired: (field: PrebookingField & RequirablePrebookingField) =>
    isShown(field) && isPrebookingFieldRequired(field),

  /** Whether the field's value is sent: 0, false and empty lists are, too, but no blank text. */
  isFieldPassForPayload: (field: PrebookingField, value: unknown) => isShown(field) && !isBlank(value),

  /** What a form says of the field: null for a blank value, nothing of one that the market hides. */
  valueOf: <Value>(field: PrebookingField, value: Value) =>
    isBlank(value) ? null : isShown(field) ? value : undefined,
});

export type FieldRules = ReturnType<typeof createFieldRules>;

// The same for whoever is told these names.
/** @public */
export const { isRequired: checkPrebookingFieldsMandatory, isFieldPassForPayload } = createFieldRules();
