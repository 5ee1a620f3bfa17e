import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';
import { Provider } from 'react-redux';
import { openSessionExpiredModal, resetSessionExpiredFlag } from '@/core/store/modal';
import { store } from '@/core/store/store';
import { SessionExpiredModal } from './SessionExpiredModal';

const mockLeave = jest.fn();
jest.mock('@/shell/session/signOut', () => ({ leaveEndedSession: () => mockLeave() }));

const expire = () => act(() => void store.dispatch(openSessionExpiredModal()));
const isShown = () => screen.queryByText('Session Expired') !== null;

test("closing the session-expired dialog doesn't sign the user out", () => {
  render(
    <Provider store={store}>
      <SessionExpiredModal />
    </Provider>,
  );
  expire();
  expire();
  act(() => void screen.UNSAFE_getByType(Modal).props.onRequestClose());
  expect(isShown()).toBe(false);
  expire();
  expect(isShown()).toBe(false);
  expect(mockLeave).not.toHaveBeenCalled();

  act(() => void store.dispatch(resetSessionExpiredFlag()));
  expire();
  fireEvent.press(screen.getByTestId('session-expired-button'));
  expect(mockLeave).toHaveBeenCalledTimes(1);
  expect(isShown()).toBe(false);
});
