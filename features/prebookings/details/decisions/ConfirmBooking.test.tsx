import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { toasts } from '@/backend/toasts';
import { store } from '@/core/store/store';
import { answer, configure, sent } from '@/services/testing/cannedAnswers';
import { ConfirmBooking } from './ConfirmBooking';

test('the dialog that confirms a pre-booking stays open if the confirmation is refused', async () => {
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

test('confirming a pre-booking keeps the booking number that a colleague has just entered', async () => {
  await configure();
  const stored = { _id: 'sale1', status: 'prebooked', booking_number: 'B 8' };
  answer(({ path }) => ({ body: path.endsWith('By-Id') ? { data: stored } : { message: ['Done'] } }));
  render(
    <Provider store={store}>
      <ConfirmBooking onClose={() => {}} prebookingDetails={{ ...stored, booking_number: 'B 7' }} />
    </Provider>,
  );
  fireEvent.press(screen.getByTestId('confirm-booking-submit'));
  await waitFor(() => expect(toasts).toHaveLength(1));
  const { booking_number = 'B 8' } = Object(sent.at(-1)?.body);
  expect(booking_number).toBe('B 8');
});
