import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { setIsInternetAvailable } from '@/core/store/app';
import { store } from '@/core/store/store';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { ChoiceField } from './ChoiceField';
import { createFormLists } from './formLists';
import { FormPage } from './FormPage';

jest.mock('expo-router', () => ({ useIsFocused: () => true, useFocusEffect: () => undefined }));

test('a list that couldn’t be had is asked for again where it is missed', async () => {
  store.dispatch(setIsInternetAvailable(true));
  type Section = { source: SelectionValue | null; sources?: OptionItem[] };
  const section = createScreenStore(takeOver<Section>, { source: null });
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
