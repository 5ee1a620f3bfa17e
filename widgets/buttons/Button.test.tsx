import { render, screen, userEvent } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { Button } from './Button';

jest.useFakeTimers();

test('tapping a button closes the keyboard before the button’s action runs', async () => {
  const steps: string[] = [];
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => void steps.push('left'));
  render(<Button onPress={() => steps.push('sent')}>Send</Button>);
  await userEvent.press(screen.getByText('Send'));
  expect(steps).toEqual(['left', 'sent']);
});

test('while a button is loading, its label is hidden, but the button keeps its name', () => {
  render(<Button isLoading>Send</Button>);
  expect(screen.queryByText('Send')).toBeNull();
  expect(screen.getByLabelText('Send')).toBeBusy();
});
