import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/core/store/store';
import { ErrorHandler } from '@/shell/start/ErrorHandler';
import { Text } from '@/widgets/theme/Text';
import { lateScreen } from './lateScreen';

jest.mock('@/core/http/errorLog', () => ({ cloudWatchLogger: jest.fn() }));

test('a screen whose script could not be fetched comes at the next try', async () => {
  const feature = { Roster: () => <Text>Roster</Text> };
  const load = jest.fn(() => Promise.resolve(feature)).mockRejectedValueOnce(new Error('no network'));
  const Roster = lateScreen('Roster', load);
  jest.spyOn(console, 'error').mockImplementation(() => {});

  render(
    <Provider store={store}>
      <ErrorHandler>
        <Roster />
      </ErrorHandler>
    </Provider>,
  );
  fireEvent.press(await screen.findByText('common.actions.tryAgain'));
  expect(await screen.findByText('Roster')).toBeVisible();
});
