import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { toasts } from '@/backend/toasts';
import { setSpecificUserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { answer, configure, sent } from '@/services/testing/cannedAnswers';
import { ReAssignEnquiryModal } from './ReAssignEnquiryModal';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));

test('a double tap on the submit button reassigns an enquiry only once', async () => {
  await configure({ DEALER_SEPARATOR: '-' });
  store.dispatch(setSpecificUserDetails({ designation: 'SE', employeeCode: '1006', fullName: 'Intan' }));
  const outcomes = [{ error: true, message: ['Not now'] }, { message: ['Intan has it'] }];
  answer(({ path }) => ({
    body: path.endsWith('get-lead-detail') ? { data: [{ _id: 'lead5' }] } : outcomes.shift(),
  }));
  const onClose = jest.fn();
  render(
    <Provider store={store}>
      <ReAssignEnquiryModal enquiryId="lead5" isVisible onClose={onClose} />
    </Provider>,
  );
  const isIdle = () => expect(screen.getByTestId('reassign-submit-button')).toBeEnabled();
  const submit = () => {
    toasts.length = 0;
    fireEvent.press(screen.getByTestId('reassign-submit-button'));
  };
  await waitFor(isIdle);
  submit();
  expect(toasts).toEqual(['error: enquiryDetailsthreeDotButton.errors.selectAssignTo']);
  await waitFor(isIdle);

  fireEvent.press(screen.getByTestId('reassign-member'));
  fireEvent.press(await screen.findByText('Intan'));
  fireEvent.press(screen.getByTestId('drop-down-done-btn'));
  submit();
  await waitFor(() => expect(toasts.at(-1)).toMatch(/^error/));
  expect(onClose).not.toHaveBeenCalled();

  await waitFor(isIdle);
  sent.length = 0;
  submit();
  fireEvent.press(screen.getByTestId('reassign-submit-button'));
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  await waitFor(isIdle);
  expect(toasts.at(-1)).toBe('success: Intan has it');
  expect(sent.map(({ body }) => body)).toEqual([
    { id: 'lead5' },
    { id: 'lead5', owner_id: expect.stringContaining('1006'), owner_name: 'Intan' },
  ]);
});
