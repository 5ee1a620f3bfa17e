import { fireEvent, render, screen } from '@testing-library/react-native';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { createScreenStore } from '@/core/screen/screenStore';
import { type SelectionValue } from '@/core/values/selection';
import { ChoiceField } from './ChoiceField';

const models = [{ _id: '1', value: 'Aria' }];

test('Done without a choice chooses nothing: a required field stays empty', () => {
  const initial: { modelValue: SelectionValue | null } = { modelValue: null };
  const section = createScreenStore(fieldReducer<typeof initial>()({}), initial);
  const onChange = (_: 'MODEL_VALUE', value: SelectionValue | null) =>
    section.change({ type: 'MODEL_VALUE', value });
  render(<ChoiceField data={models} multiSelect name="modelValue" onChange={onChange} section={section} />);
  const choose = (...testIDs: string[]) => {
    for (const testID of ['dropdown-input', ...testIDs, 'dropdown-done-button']) {
      fireEvent.press(screen.getByTestId(testID));
    }
    return section.read().modelValue;
  };
  expect(choose()).toBeNull();
  expect(choose('dropdown-multi-select-aria')).toMatchObject({ selectedList: models });
  expect(choose('dropdown-multi-select-aria')).toBeNull();
});
