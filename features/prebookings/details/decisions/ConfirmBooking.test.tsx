import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { toasts } from '@/backend/toasts';
import { store } from '@/core/store/store';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { ConfirmBooking } from './ConfirmBooking';

test('a refused confirmation keeps what was typed, unless a colleague was faster', async () => {
  await configure();
  let status = 'prebooked';
  answer(({ path }) =>
    path.endsWith('By-Id')
      ? { body: { data: { _id: 'sale1', status, lead_status: 'Confirmed' } } }
      : { body: { error: true, message: ['Not now'] } },
  );
  const onClose = jest.fn();
  render(
    <Provider store={store}>
      <ConfirmBooking onClose={onClose} prebookingDetails={{ _id: 'sale1', status }} />
    </Provider>,
  );
  const confirm = () => fireEvent.press(screen.getByTestId('confirm-booking-submit'));
  confirm();
  await waitFor(() => expect(toasts).toHaveLength(1));
  await waitFor(() => expect(screen.getByTestId('confirm-booking-submit')).toBeEnabled());
  expect(onClose).not.toHaveBeenCalled();

  status = 'confirmed';
  confirm();
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  expect(toasts.at(-1)).toContain('Confirmed');
});
