import { act } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Provider } from 'react-redux';
import { store } from '@/core/store/store';
import { DialogWindow } from './DialogWindow';

jest.mock('@/widgets/states/CustomToast', () => ({ CustomToast: () => null }));

test('if a page opens over a dialog, toasts appear on the page instead of in the dialog', () => {
  const isInDialog = () => store.getState().modal.otherModalVisible;
  const Form = () => <DialogWindow>{null}</DialogWindow>;
  renderRouter(
    { index: Form, enquiry: () => null },
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> },
  );
  expect(isInDialog()).toBe(true);
  act(() => router.push('/enquiry'));
  expect(isInDialog()).toBe(false);
  act(() => router.back());
  expect(isInDialog()).toBe(true);
});
