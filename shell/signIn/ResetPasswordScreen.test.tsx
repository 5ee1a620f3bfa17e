import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { Provider } from 'react-redux';
import { signInApp } from '@/backend/signedInApp';
import { store } from '@/core/store/store';
import { answerPasswordChallenge } from '@/shell/session/identityProvider';
import { ResetPasswordScreen } from './ResetPasswordScreen';

jest.mock('@/shell/session/identityProvider', () => ({
  answerPasswordChallenge: jest.fn(() => new Promise(() => {})),
}));

const Page = () => (
  <Provider store={store}>
    <ResetPasswordScreen />
  </Provider>
);

test('the Enter key sends the whole password once, even if a slow phone handles everything at once', async () => {
  await signInApp('sales');
  renderRouter({ index: Page });
  fireEvent.changeText(screen.getByTestId('reset-name-input'), 'Ayu');
  fireEvent.changeText(screen.getByTestId('new-password-input'), 'Showroom#1');
  const confirmation = screen.getByTestId('confirm-password-input');
  act(() => {
    fireEvent.changeText(confirmation, 'Showroom#1');
    fireEvent(confirmation, 'submitEditing', { nativeEvent: { text: 'Showroom#1' } });
    fireEvent(confirmation, 'submitEditing', { nativeEvent: { text: 'Showroom#1' } });
  });
  expect(jest.mocked(answerPasswordChallenge).mock.calls).toEqual([
    [expect.any(String), expect.any(String), 'Showroom#1', 'Ayu'],
  ]);
});
