import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '@/core/store/store';
import { type CheckCode } from './codeCheck';
import { OTPVerificationDialog } from './OTPVerificationDialog';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const window = {
  frame: { x: 0, y: 0, width: 412, height: 915 },
  insets: { top: 24, right: 0, bottom: 48, left: 0 },
};

function show(onVerify: CheckCode) {
  const actions = { onClose: jest.fn(), onResendOtp: jest.fn() };
  render(
    <SafeAreaProvider initialMetrics={window}>
      <Provider store={store}>
        <OTPVerificationDialog isVisible title="Verify" onVerify={onVerify} {...actions} />
      </Provider>
    </SafeAreaProvider>,
  );
  return actions;
}
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const type = (code: string) => fireEvent.changeText(screen.getByTestId('otp-input'), code);

test('after a countdown, the user can request a new one-time code', async () => {
  const { onResendOtp } = show(async () => false);
  type('12');
  expect(screen.getByText(/05:00/)).toBeOnTheScreen();
  await pass(300);
  expect(screen.getByText(/00:00/)).toBeOnTheScreen();
  await pass(1);
  fireEvent.press(screen.getByTestId('otp-verification-resend-otp-button'));
  expect(onResendOtp).toHaveBeenCalledTimes(1);
  expect(screen.getByText(/05:00/)).toBeOnTheScreen();
  await pass(1);
  expect(screen.getByText(/04:59/)).toBeOnTheScreen();
  jest.setSystemTime(Date.now() + 60_000); // simulates a minute in another app, while no timer runs
  await pass(1);
  expect(screen.getByText(/03:58/)).toBeOnTheScreen();
  expect(screen.getByTestId('otp-input').props.value).toBe('12');
});

test('the dialog for a one-time code stays open until the back end confirms the code', async () => {
  const onVerify = jest
    .fn()
    .mockResolvedValueOnce(false)
    .mockResolvedValueOnce(undefined)
    .mockResolvedValue(true);
  const { onClose } = show(onVerify);
  type('12345');
  expect(onVerify).not.toHaveBeenCalled();
  type('123456');
  type('123456');
  fireEvent.press(screen.getByTestId('otp-verification-submit-button'));
  expect(onVerify.mock.calls).toEqual([['123456']]);
  await pass(0);
  expect(screen.getByTestId('otp-input').props.value).toBe('');
  type('123457');
  await pass(0);
  // There was no response for "123457", so the same code can be sent again.
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.press(screen.getByTestId('otp-verification-submit-button'));
  await pass(0);
  expect(onVerify.mock.calls).toEqual([['123456'], ['123457'], ['123457']]);
  expect(onClose).toHaveBeenCalledTimes(1);
});
