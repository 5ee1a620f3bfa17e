import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { toast } from '@/core/screen/toast';
import { CustomToast, ProgressToasts } from './CustomToast';

test('while a dialog is open, a toast appears only in the dialog', () => {
  const app = (isDialogOpen: boolean) => (
    <View>
      <View testID="screen">
        <CustomToast />
      </View>
      {isDialogOpen && (
        <View testID="dialog">
          <CustomToast />
        </View>
      )}
    </View>
  );
  const { rerender } = render(app(false));
  rerender(app(true));
  act(() => toast.success('Saved'));
  expect(within(screen.getByTestId('dialog')).getByText('Saved')).toBeTruthy();
  expect(screen.getAllByText('Saved')).toHaveLength(1);

  rerender(app(false));
  expect(screen.getAllByText('Saved')).toHaveLength(1);
  act(() => toast.dismiss());
});

test('tapping the button of a toast runs the button’s action', () => {
  const undo = jest.fn();
  render(<CustomToast />);
  act(() => toast.info('Deleted', { action: { label: 'Undo', onPress: undo } }));
  fireEvent.press(screen.getByText('Undo'));
  expect(undo).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Deleted')).toBeNull();
});

test('progress messages keep their distance from the phone’s navigation bar', () => {
  const page = (navigationBar: number) => (
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: navigationBar, left: 0 }}>
      <ProgressToasts />
    </SafeAreaInsetsContext>
  );
  const { rerender } = render(page(0));
  expect(screen.root).toHaveStyle({ bottom: 100 });
  rerender(page(48));
  expect(screen.root).toHaveStyle({ bottom: 148 });
});
