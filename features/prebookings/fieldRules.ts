import { isPrebookingFieldShown, isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { type PrebookingField, type RequirablePrebookingField } from '@/core/settings/switchKeys';

const isBlank = (value: unknown) =>
  value === null || value === undefined || (typeof value === 'string' && !value.trim());

/**
 * Creates functions that tell which fields of a pre-booking are shown, required and sent. By default, the market's
 * settings decide which fields are shown. A form can pass its own `isShown` to hide more of them.
 */
export const createFieldRules = (isShown: (field: PrebookingField) => boolean = isPrebookingFieldShown) => ({
  isShown,

  /** Tells whether the field is shown and must be filled in. */
  isRequired: (field: PrebookingField & RequirablePrebookingField) =>
    isShown(field) && isPrebookingFieldRequired(field),

  /** Tells whether the field's value is sent. Blank texts aren't sent, but 0, false and empty lists are. */
  isFieldPassForPayload: (field: PrebookingField, value: unknown) => isShown(field) && !isBlank(value),

  /**
   * Returns the field's value for the request. A blank value is null, even if the field is hidden. Any other value of a
   * hidden field is undefined, which isn't sent, so that the stored value stays.
   */
  valueOf: <Value>(field: PrebookingField, value: Value) =>
    isBlank(value) ? null : isShown(field) ? value : undefined,
});

export type FieldRules = ReturnType<typeof createFieldRules>;

// The default rules, for forms that don't pass their own `isShown`
/** @public */
export const { isRequired: checkPrebookingFieldsMandatory, isFieldPassForPayload } = createFieldRules();
