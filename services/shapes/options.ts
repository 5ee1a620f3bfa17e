import { isOn } from '@/core/settings/remoteSettings';
import { memberOf } from '@/core/values/outsideValues';
import { asCode, asId, type Reader } from '@/core/values/readers';
import { type OptionItem } from '@/core/values/selection';

/** Reads a row as an option in a list of choices. `id` and `text` are the names of the row's members. */
export const asOption =
  (id: string, text: string): Reader<OptionItem> =>
  row => {
    const _id = asId(memberOf(row, id));
    return _id === undefined ? undefined : { _id, value: asCode(memberOf(row, text)) ?? '' };
  };

export const idAndValue = asOption('_id', 'value');
export const codeAndName = asOption('code', 'name');
export const typeAsId = asOption('type', 'value');

/** Returns a vehicle's variant as an option, with the text that lists and fields show. */
export const variantOption = ({ code, name }: { code: string; name: string }): OptionItem => ({
  _id: code,
  value: name,
  displayLabel: isOn('APPEND_CODE_ON_VARIANT') ? `${code}-${name}` : undefined,
});
