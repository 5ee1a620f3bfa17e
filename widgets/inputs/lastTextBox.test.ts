import { until } from '@/backend/until';
import { createTextBoxes } from './lastTextBox';

const boxAt = (left: number, top: number) => ({
  measureInWindow: (take: (left: number, top: number, width: number, height: number) => void) =>
    take(left, top, 100, 40),
});

test('the lowest text box on the screen counts as the last text box of its form', async () => {
  const boxes = createTextBoxes();
  const [first, beside, below] = [boxAt(0, 10), boxAt(200, 10), boxAt(0, 90)] as const;
  boxes.join(beside);
  const takeAway = boxes.join(below);
  boxes.join(first);
  await until(() => boxes.last.read() === below);
  takeAway();
  await until(() => boxes.last.read() === beside);
});
