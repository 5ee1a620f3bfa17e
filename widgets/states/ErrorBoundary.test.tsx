import { render, screen } from '@testing-library/react-native';
import { Text } from '@/widgets/theme/Text';
import { ErrorBoundaries } from './ErrorBoundary';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock('@/core/http/renderErrors', () => ({ reportRenderError: jest.fn() }));

type Customer = { name?: string };

function Name({ of: { name } }: { of: Customer }) {
  if (!name) throw new Error('Nobody thought of that');
  return <Text>{name}</Text>;
}

test('if a section of a page can’t be rendered, the other sections stay visible', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const page = (record: Customer) => (
    <ErrorBoundaries of={record}>
      <Name of={record} />
      <Text>Vehicle</Text>
    </ErrorBoundaries>
  );
  render(page({}));
  expect(screen.getByTestId('not-drawn')).toBeTruthy();
  expect(screen.getByText('Vehicle')).toBeTruthy();

  screen.rerender(page({ name: 'Ayu' }));
  expect(screen.queryByTestId('not-drawn')).toBeNull();
  expect(screen.getByText('Ayu')).toBeTruthy();
});
