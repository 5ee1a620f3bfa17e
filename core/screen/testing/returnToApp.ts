import { act } from '@testing-library/react-native';
import { AppState } from 'react-native';

/**
 * For tests of screens: returns a function that does what happens when the user returns to the app. Call this before
 * the screen is rendered.
 */
export function createReturnToApp() {
  const listenToApp = jest.spyOn(AppState, 'addEventListener');
  return () =>
    act(async () =>
      listenToApp.mock.calls.forEach(([event, react]) => event === 'change' && react('active')),
    );
}
