import { render } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { WhileInView } from './WhileInView';

const steps: string[] = [];

function Screen() {
  steps.push('rendered');
  return null;
}

function Page({ isInView }: { isInView: boolean }) {
  useLayoutEffect(() => void steps.push('shown'));
  return (
    <WhileInView isInView={isInView}>
      <Screen />
    </WhileInView>
  );
}

test('a screen that comes back into view is shown first, and rendered right afterwards', () => {
  const { rerender } = render(<Page isInView />);
  rerender(<Page isInView={false} />);
  steps.length = 0;
  rerender(<Page isInView />);
  expect(steps).toEqual(['shown', 'rendered']);
});
