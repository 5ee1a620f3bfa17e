import { type ActionName } from '@/core/screen/fieldReducer';
import { type ReadonlyStore } from '@/core/screen/screenStore';

/**
 * Props of a field in a form's section. The field shows the section's value called `name`, and changes it with the
 * action of the same name.
 */
export type SectionField<Name extends string, Value> = {
  section: ReadonlyStore<Record<Name, Value>>;
  onChange: (type: ActionName<Name>, value: Value) => void;
  name: Name;
};
