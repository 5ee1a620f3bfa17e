/** "customerTypeValue" as an action bears it: "CUSTOMER_TYPE_VALUE"; "addressLine1" is "ADDRESS_LINE_1". */
export type ActionName<Field, Name extends string = ''> = Field extends `${infer First}${infer Rest}`
  ? ActionName<Rest, `${Name}${First extends Uppercase<First> ? '_' : ''}${Uppercase<First>}`>
  : Name;

type FieldValues<State> = { [Field in keyof State & string as ActionName<Field>]: State[Field] };

type Actions<Values> = {
  [Type in keyof Values]: unknown extends Values[Type]
    ? { type: Type; value?: undefined }
    : { type: Type; value: Values[Type] };
}[keyof Values];

/** What a reducer takes. */
export type ActionOf<Reducer> = Reducer extends (state: never, action: infer Action) => unknown
  ? Action
  : never;

type Told = { type: PropertyKey; value?: unknown };
type ValueOf<Action extends Told, Type> = Extract<Action, { type: Type }>['value'];

/** A change told as type and value, the way a form's fields do it. */
export const typeAndValue =
  <Action extends Told>(change: (action: Action) => void) =>
  <Type extends Action['type']>(
    type: Type,
    ...[value]: undefined extends ValueOf<Action, Type> ? [ValueOf<Action, Type>?] : [ValueOf<Action, Type>]
  ): void =>
    // The signature pairs them; the compiler doesn't carry that over to the record.
    change({ type, value } as Action);

const fieldNamedBy = (type: string) =>
  type.toLowerCase().replace(/_(.)/g, (_, first: string) => first.toUpperCase());

export const actionNamedAfter = <Field extends string>(field: Field) =>
  field.replace(/[A-Z\d]/g, '_$&').toUpperCase() as ActionName<Field>;

/**
 * The reducer of a form's section. An action sets the field whose name it bears. `effects` holds only those that do
 * more or are named otherwise: each writes fields into `next`, a copy of the record; lists in it are replaced, too.
 *
 * `Renamed` are the fields whose action has another name. Their own name is none: what follows from a change hangs on one
 * action alone.
 */
export function fieldReducer<State extends object, Renamed extends keyof State = never>() {
  return <Values>(effects: { [Type in keyof Values]: (next: State, value: Values[Type]) => void }) => {
    const known = new Map<PropertyKey, (next: State, value: unknown) => void>(Object.entries(effects));
    return (
      state: State,
      { type, value }: Actions<Values & Omit<FieldValues<Omit<State, Renamed>>, keyof Values>>,
    ): State => {
      const next = { ...state };
      const effect = known.get(type);
      if (effect) effect(next, value);
      else Object.assign(next, { [fieldNamedBy(String(type))]: value });
      return next;
    };
  };
}
