import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SortByModalV2 } from './SortByModalV2';

const options = ['date', 'status'].map(key => ({ key, label: key, testID: key }));

test('if a list returns to its first order, the sort sheet marks this order again', () => {
  const sheet = (order: string) => (
    <SortByModalV2
      bottomSheetModalRef={{ current: null }}
      onApply={() => {}}
      snapPoints={['50%']}
      sortByDetails={order}
      sortByList={options}
    />
  );
  const { rerender } = render(sheet('date'));
  const isChecked = () => screen.getAllByRole('radio').map(radio => radio.props.accessibilityState.checked);
  act(() => void fireEvent.press(screen.getByTestId('status')));
  expect(isChecked()).toEqual([false, true]);
  rerender(sheet('status'));
  rerender(sheet('date'));
  expect(isChecked()).toEqual([true, false]);
});
