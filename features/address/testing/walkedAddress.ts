import { idOf } from '@/core/values/selection';
import { type AddressForm } from '@/features/address/addressForm';
import { type Field } from '@/widgets/form/testing/walk';
import { choiceOf, walkedText } from '@/widgets/form/testing/walkedFields';

export const addressSays = ({ lines, levels }: AddressForm) => ({
  lines: lines.read().map(({ value }) => value),
  places: levels.read().map(({ addressLevelValue }) => idOf(addressLevelValue)),
});

export function walkedAddress(group: string, address: AddressForm): Field[] {
  const places = () => address.levels.read().map(({ addressLevelValue }) => addressLevelValue);
  return [
    walkedText(
      group,
      () => address.lines.read()[0]?.value,
      value => address.onAddressLineChange(0, value),
    ),
    {
      group,
      name: `${group} (place)`,
      async change(random) {
        await address.loadFirstPlaces();
        const before = places();
        const level = random.upTo(before.length);
        const place = choiceOf(random.pick(address.levels.read()[level]?.addressDropDownList ?? []));
        if (!place || idOf(place) === idOf(before[level])) return false;
        await address.onAddressLevelChange(level, place);
        return async () => {
          for (const [at, former] of before.entries()) {
            if (idOf(places()[at]) !== idOf(former)) await address.onAddressLevelChange(at, former);
          }
        };
      },
    },
  ];
}
