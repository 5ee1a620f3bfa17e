import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { toasts } from '@/backend/toasts';
import { store } from '@/core/store/store';
import { answer, configure, sent } from '@/services/testing/cannedAnswers';
import { SendProformaModal } from './SendProformaModal';

const initialMetrics = {
  frame: { x: 0, y: 0, width: 400, height: 800 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const mockPush = jest.fn();
jest.mock('expo-router', () => ({ router: { push: (route: string) => mockPush(route) } }));

const isIdle = () => waitFor(() => expect(store.getState().app.isLoading).toBe(false));
const press = (part: string) => fireEvent.press(screen.getByTestId(`send-proforma-modal-${part}`));

async function open(email?: string) {
  await configure();
  answer(({ body }) =>
    JSON.stringify(body).includes('download_file')
      ? { body: 'JVBERi0=' }
      : { body: { message: ['Proforma sent', 'Twice'] } },
  );
  const onClose = jest.fn();
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <Provider store={store}>
        <SendProformaModal email={email} enquiryId="prebooking1" onClose={onClose} />
      </Provider>
    </SafeAreaProvider>,
  );
  return onClose;
}

test('a double tap on the send button sends the proforma invoice only once', async () => {
  const onClose = await open('hana@surat.example');
  press('email-checkbox');
  press('send-button');
  await isIdle();
  press('email-checkbox');
  press('send-button');
  press('send-button');
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  expect(toasts).toEqual(['error: proformaInvoice.errors.emailChecked', 'success: Proforma sent']);
  expect(sent.map(({ body }) => body)).toEqual([{ id: 'prebooking1' }]);
});

test('the proforma invoice can be previewed without an email address', async () => {
  const onClose = await open();
  press('send-button');
  expect(toasts.at(-1)).toBe('error: proformaInvoice.errors.emailEmpty');
  await isIdle();
  press('preview-button');
  await waitFor(() => expect(mockPush).toHaveBeenCalledWith('/(protectedStack)/pdf-viewer'));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(store.getState().app.pdfData).toEqual({ url: 'JVBERi0=', type: 'base64' });
});
