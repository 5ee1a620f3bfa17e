import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { setLoading } from '@/core/store/app';
import { store } from '@/core/store/store';
import { Text } from '@/widgets/theme/Text';
import { LoadingWrapper } from './LoadingWrapper';

test('a section that is loading is dimmed unless the whole app is already dimmed', () => {
  const isDimmed = () => screen.queryAllByTestId('loading-wrapper').length > 0;
  render(
    <Provider store={store}>
      <LoadingWrapper loading>
        <Text>Step</Text>
      </LoadingWrapper>
    </Provider>,
  );
  expect(isDimmed()).toBe(true);
  act(() => void store.dispatch(setLoading(true)));
  expect(isDimmed()).toBe(false);
  act(() => void store.dispatch(setLoading(false)));
  expect(isDimmed()).toBe(true);
  expect(screen.getByText('Step')).toBeTruthy();
});
