import { act, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store, useAppSelector } from '@/core/store/store';
import { toast } from '@/core/screen/toast';
import { CustomToast } from '@/widgets/states/CustomToast';
import { Text } from '@/widgets/theme/Text';
import { DialogWindow } from './DialogWindow';

function Screen({ isListOpen }: { isListOpen: boolean }) {
  const isDialogOpen = useAppSelector(state => state.modal.otherModalVisible);
  return (
    <>
      {!isDialogOpen && <CustomToast />}
      <DialogWindow testID="form">
        <Text>Reason</Text>
      </DialogWindow>
      {isListOpen && (
        <DialogWindow testID="list">
          <Text>Reasons</Text>
        </DialogWindow>
      )}
    </>
  );
}

test('once the list of a field in a dialog is closed, messages show above the dialog, not under it', () => {
  const { rerender } = render(<Screen isListOpen />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  rerender(<Screen isListOpen={false} />);
  act(() => toast.error('Choose a reason'));
  expect(within(screen.getByTestId('form')).getByText('Choose a reason')).toBeTruthy();
  act(() => toast.dismiss());
});
