import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';
import { Provider } from 'react-redux';
import { toast } from '@/core/screen/toast';
import { store, useAppSelector } from '@/core/store/store';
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

test('after a drop-down in a dialog has closed, toasts appear in the dialog', () => {
  const { rerender } = render(<Screen isListOpen />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  rerender(<Screen isListOpen={false} />);
  act(() => toast.error('Choose a reason'));
  expect(within(screen.getByTestId('form')).getByText('Choose a reason')).toBeTruthy();
  act(() => toast.dismiss());
});

test.each([true, false])(
  'tapping plain text in a dialog closes the keyboard only if one is open (keyboard open: %s)',
  isOpen => {
    const dismiss = jest.spyOn(Keyboard, 'dismiss');
    jest.mocked(KeyboardController.isVisible).mockReturnValueOnce(isOpen);
    render(
      <Provider store={store}>
        <DialogWindow>
          <Text>Reason</Text>
        </DialogWindow>
      </Provider>,
    );
    fireEvent(screen.getByText('Reason'), 'responderRelease');
    expect(dismiss).toHaveBeenCalledTimes(isOpen ? 1 : 0);
    dismiss.mockRestore();
  },
);
