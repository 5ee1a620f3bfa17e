import { type ActionName } from '@/core/screen/fieldReducer';
import { type ReadonlyStore } from '@/core/screen/screenStore';

/** A field of a form's section: it follows the value of its name, and changes it with the action of that name. */
export type SectionField<Name extends string, Value> = {
  section: ReadonlyStore<Record<Name, Value>>;
  onChange: (type: ActionName<Name>, value: Value) => void;
  name: Name;
};
