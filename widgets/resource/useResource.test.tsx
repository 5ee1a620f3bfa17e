import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { setIsInternetAvailable } from '@/core/store/app';
import { store } from '@/core/store/store';
import { useWhileHere } from '@/widgets/form/useWhileHere';
import { useResource, type When } from './useResource';

// With these mocks, the page with the data is in view, and the user has already left the form that is being saved.
jest.mock('expo-router', () => ({ useIsFocused: () => true, useFocusEffect: () => undefined }));

test.each<[When, number]>([
  ['once', 1],
  ['at each visit', 2],
  ['afresh at each visit', 1],
])(
  'if a form is saved in the background, a page that loads its data "%s" requests the data %i times in total',
  async (when, times) => {
    store.dispatch(setIsInternetAvailable(true));
    const read = jest.fn(async () => ({ error: false, data: 'Order' }) as const);
    const wrapper = ({ children }: { children: React.ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    );
    renderHook(() => useResource(read, when), { wrapper });
    await act(async () => {});
    const leave = renderHook(() => useWhileHere()).result.current;
    await act(async () => leave(() => {}));
    expect(read).toHaveBeenCalledTimes(times);
  },
);
