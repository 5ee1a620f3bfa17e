import { act } from '@testing-library/react-native';
import { type Href, router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { openOnce, useScreenChanges } from './openOnce';

jest.useFakeTimers();

function Root() {
  useScreenChanges();
  return <Stack />;
}

const Page = () => null;

/** The cast is needed because the test has its own screens, which aren't among the app's routes. */
const open = (screen: string) => openOnce(screen as Href);

test('two quick taps on a card open its screen only once', () => {
  const app = renderRouter({ _layout: Root, index: Page, 'details/[id]': Page, followup: Page });
  const first = '/details/1';

  act(() => {
    open(first);
    open('/details/2');
  });
  // The second tap on the card, handled only after its screen has opened
  act(() => open(first));
  expect(app.getPathname()).toBe(first);

  act(() => open('/followup'));
  expect(app.getPathname()).toBe('/followup');
  act(() => router.back());
  expect(app.getPathname()).toBe(first);
  act(() => router.back());
  expect(app.getPathname()).toBe('/');

  act(() => open(first));
  act(() => router.back());
  act(() => open(first));
  expect(app.getPathname()).toBe(first);
});
