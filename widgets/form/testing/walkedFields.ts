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

/** What takes one value, chosen from those on offer. */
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

/** Fields that can be out of sight */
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
  /** Waits for what hangs on a choice. */
  quiet: () => Promise<void>;
  /** What a person does besides for a vehicle that is chosen to the end */
  onChosen?: (random: Random) => unknown;
};

/** Another model, variant or colour, chosen down to the colour, which now and then stays open */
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
