import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { signInApp } from '@/backend/signedInApp';
import { store } from '@/core/store/store';
import { postCallLog } from '@/services/zep/followups';
import { CallLog } from './CallLog';

jest.mock('expo-router', () => ({
  useFocusEffect: () => undefined,
  useIsFocused: () => true,
  useLocalSearchParams: () => ({ id: 'lead5' }),
}));

test("the call log shows the calls even if their enquiry can't be loaded", async () => {
  const { faults } = await signInApp('sales');
  const call = { call_date_time: '2026-12-24T09:00:00.000Z', userTimezone: 'Asia/Jakarta' };
  await postCallLog({ lead_id: 'lead5', ...call });
  faults.add({ path: '/zep-enquiry/v1/leads/get-lead-detail', status: 500 });
  render(
    <Provider store={store}>
      <CallLog />
    </Provider>,
  );
  await screen.findByTestId('call-time');
  expect(screen.getAllByText('N/A')).toHaveLength(2);
  fireEvent.press(screen.getByTestId('try-again'));
  await screen.findByText(/ min$/);
  expect(screen.queryByText('N/A')).toBeNull();
});
