import { act } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { openOnce, useComingScreens } from './openOnce';

jest.useFakeTimers();

function Root() {
  useComingScreens();
  return <Stack />;
}

const Page = () => null;

test('only a second tap on the same screen is one too many', () => {
  const app = renderRouter({ _layout: Root, index: Page, 'details/[id]': Page, followup: Page });
  const first = '/details/1';

  act(() => {
    openOnce(first);
    openOnce('/details/2');
  });
  // The second tap on the card, heard once its screen is there
  act(() => openOnce(first));
  expect(app.getPathname()).toBe(first);

  act(() => openOnce('/followup'));
  expect(app.getPathname()).toBe('/followup');
  act(() => router.back());
  expect(app.getPathname()).toBe(first);
  act(() => router.back());
  expect(app.getPathname()).toBe('/');

  act(() => jest.advanceTimersByTime(1000));
  act(() => openOnce(first));
  expect(app.getPathname()).toBe(first);
});
