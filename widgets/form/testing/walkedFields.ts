import { idOf, type OptionItem, type SelectionValue } from '@/core/values/selection';
import { selectionOf } from '@/widgets/dropdowns/selectionRules';
import { type VehicleChoice, type VehicleChoiceType } from '@/widgets/vehicles/vehicleChoice';
import { plain } from './filledSection';
import { type Field, type Random } from './walk';

type Value<Held> = {
  read: () => Held;
  offered: (random: Random) => Held | undefined;
  set: (value: Held) => unknown;
};

/** Creates a field that the random test changes to one of the offered values. */
export const walkedField = <Held>(
  group: string,
  name: string,
  { read, offered, set }: Value<Held>,
): Field => ({
  group,
  name,
  async change(random) {
    const before = read();
    const value = offered(random);
    if (value === undefined || plain(value) === plain(before)) return false;
    await set(value);
    return () => set(before);
  },
});

/** Lets the random test change these fields only while they are shown. */
export const whileShown = (isShown: () => boolean, fields: Field[]): Field[] =>
  fields.map(field => ({ ...field, change: random => isShown() && field.change(random) }));

const words = ['Ayu', 'Bima', 'Citra', 'Dewi', 'Eka'];

export const walkedText = (
  group: string,
  read: () => string | undefined,
  set: (value: string) => unknown,
): Field =>
  walkedField(group, `${group} (text)`, {
    read: () => read() ?? '',
    set,
    offered: random => random.pick(words),
  });

export const choiceOf = <Item extends OptionItem>(item: Item | undefined): SelectionValue<Item> | undefined =>
  item && selectionOf([item]);

const levels = [
  { type: 'MODEL_VALUE', value: 'modelValue', list: 'modelList' },
  { type: 'VARIANT_VALUE', value: 'variantValue', list: 'variantList' },
  { type: 'COLOR_VALUE', value: 'colorValue', list: 'colorList' },
] as const;

export const codesOf = (vehicle: VehicleChoice) => levels.map(({ value }) => idOf(vehicle[value]));

type WalkedVehicle = {
  read: () => VehicleChoice & { modelList?: OptionItem[] };
  onChange: (type: VehicleChoiceType, value: SelectionValue | null) => void;
  /** Waits until everything that depends on a choice is loaded. */
  quiet: () => Promise<void>;
  /** Enters further values after the vehicle is fully chosen */
  onChosen?: (random: Random) => unknown;
};

/**
 * Creates the fields for model, variant and colour. After a new model, the test usually also chooses a variant and a
 * colour, and after a new variant a colour, because these choices depend on the changed one.
 */
export const walkedVehicle = (
  group: string,
  { read, onChange, quiet, onChosen }: WalkedVehicle,
): (Field & { name: VehicleChoiceType })[] =>
  levels.map(({ type, value, list }, start) => ({
    group,
    name: type,
    async change(random) {
      const before = levels.map(level => read()[level.value]);
      const others = (read()[list] ?? []).filter(({ _id }) => _id !== idOf(read()[value]));
      const first = choiceOf(random.pick(others));
      if (!first) return false;
      onChange(type, first);
      for (const lower of levels.slice(start + 1)) {
        await quiet();
        const next = random.upTo(8) > 0 && choiceOf(random.pick(read()[lower.list] ?? []));
        if (!next) return true;
        onChange(lower.type, next);
      }
      await onChosen?.(random);
      return async () => {
        for (const [at, level] of levels.entries()) {
          const former = before[at] ?? null;
          if (idOf(read()[level.value]) !== idOf(former)) onChange(level.type, former);
          await quiet();
        }
        await onChosen?.(random);
      };
    },
  }));
