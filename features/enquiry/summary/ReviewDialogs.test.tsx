import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/core/store/store';
import { createEnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { useReviewReminder } from './ReviewDialogs';

const mockSections = createEnquirySections({});
jest.mock('@/features/enquiry/wizard/CreateEnquiryContext', () => ({ useCreateEnquiry: () => mockSections }));

function Wizard({ isSigning }: { isSigning: boolean }) {
  useReviewReminder();
  return isSigning && <DialogWindow>{null}</DialogWindow>;
}

test('the reminder to review an enquiry’s summary doesn’t appear while the customer is signing', async () => {
  jest.useFakeTimers();
  const { modalStateInformation } = mockSections;
  const wizard = await render(<Wizard isSigning />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await act(() => modalStateInformation.change({ type: 'VERIFIED_AT', value: 1 }));
  await act(() => jest.advanceTimersByTime(30_000));
  expect(modalStateInformation.read().dialog).toBeNull();
  await wizard.rerender(<Wizard isSigning={false} />);
  await act(() => jest.advanceTimersByTime(1000));
  expect(modalStateInformation.read().dialog).toBe('REVIEW_REMINDER');
  jest.useRealTimers();
});
