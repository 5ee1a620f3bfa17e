import { act, fireEvent, screen } from '@testing-library/react-native';
import { Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Provider } from 'react-redux';
import { store } from '@/core/store/store';
import { t, updateRemoteTranslations } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';
import { lazyScreen } from './lazyScreen';

const Layout = () => (
  <Provider store={store}>
    <Text>The rest of the app</Text>
    <Stack />
  </Provider>
);

test("if the code of a screen can't be downloaded, the user can try again", async () => {
  const feature = { Roster: () => <Text>Roster</Text> };
  const load = jest.fn(() => Promise.resolve(feature)).mockRejectedValueOnce(new Error('no network'));
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const Roster = lazyScreen('Roster', load);
  renderRouter({ _layout: Layout, index: () => <Roster /> });
  fireEvent.press(await screen.findByTestId('list-retry'));
  expect(await screen.findByText('Roster')).toBeVisible();
  expect(screen.getByText('The rest of the app')).toBeVisible();
});

test('when the translations have loaded, an open screen shows them', async () => {
  const Roster = lazyScreen('Roster', async () => ({
    Roster: () => <Text>{t('login.actions.login')}</Text>,
  }));
  renderRouter({ _layout: Layout, index: () => <Roster /> });
  await screen.findByText('login.actions.login');
  const texts = Promise.resolve({ login: { actions: { login: 'Masuk' } } });
  await act(() => updateRemoteTranslations(texts));
  expect(screen.getByText('Masuk')).toBeVisible();
});
