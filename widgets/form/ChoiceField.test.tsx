import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { setIsInternetAvailable } from '@/core/store/app';
import { store } from '@/core/store/store';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { ChoiceField } from './ChoiceField';
import { createFormLists } from './formLists';
import { FormPage } from './FormPage';

jest.mock('expo-router', () => ({ useIsFocused: () => true, useFocusEffect: () => undefined }));

const models = [{ _id: '1', value: 'Aria' }];

test('tapping "Done" without choosing an option leaves a drop-down field empty', () => {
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

test('if the options of a drop-down couldn’t be loaded, the user can reload them in the open drop-down', async () => {
  store.dispatch(setIsInternetAvailable(true));
  type Section = { source: SelectionValue | null; sources?: OptionItem[] };
  const section = createScreenStore(mergeState<Section>, { source: null });
  const answers = [[], [{ _id: '1', value: 'Walk-In' }]];
  const lists = createFormLists([
    async () => {
      const sources = answers.shift();
      section.change({ sources });
      return !!sources?.length;
    },
  ]);
  render(
    <Provider store={store}>
      <FormPage lists={lists} testID="form">
        <ChoiceField name="source" onChange={jest.fn()} options="sources" section={section} />
      </FormPage>
    </Provider>,
  );
  await screen.findByTestId('not-renewed');
  fireEvent.press(screen.getByTestId('dropdown-input'));
  fireEvent.press(screen.getByTestId('list-retry'));
  expect(await screen.findByText('Walk-In')).toBeVisible();
});
