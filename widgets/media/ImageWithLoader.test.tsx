import { fireEvent, render, screen } from '@testing-library/react-native';
import { ImageWithLoader } from './ImageWithLoader';

test('the spinner disappears when a phone reports that the picture can’t be loaded', () => {
  render(<ImageWithLoader testID="picture" uri="https://files.example/deleted.jpg" />);
  expect(screen.getByTestId('loader')).toBeVisible();
  fireEvent(screen.getByTestId('picture'), 'error');
  expect(screen.queryByTestId('loader')).toBeNull();
});
