import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { Provider } from 'react-redux';
import { signInApp } from '@/backend/signedInApp';
import { store } from '@/core/store/store';
import { onPasswordReset } from '@/shell/session/newPassword';
import { ResetPasswordScreen } from './ResetPasswordScreen';

jest.mock('@/shell/session/newPassword', () => ({ onPasswordReset: jest.fn(async () => ({ error: true })) }));

const Page = () => (
  <Provider store={store}>
    <ResetPasswordScreen />
  </Provider>
);

test('the Enter key compares the whole passwords, even before the last letter is rendered', async () => {
  await signInApp('sales');
  renderRouter({ index: Page });
  fireEvent.changeText(screen.getByTestId('reset-name-input'), 'Ayu');
  fireEvent.changeText(screen.getByTestId('new-password-input'), 'Showroom#1');
  const confirmation = screen.getByTestId('confirm-password-input');
  act(() => {
    fireEvent.changeText(confirmation, 'Showroom#1');
    fireEvent(confirmation, 'submitEditing', { nativeEvent: { text: 'Showroom#1' } });
  });
  expect(onPasswordReset).toHaveBeenCalledWith('Showroom#1', expect.any(String), 'Ayu');
});
