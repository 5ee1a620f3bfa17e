import { type Visit } from '@/e2e/bench/visit';

const MOVES = 60;

export default async function instalments(visit: Visit) {
  const visited = await visit.signedIn('leader');
  const { page } = visited;
  await page.goto(`${visit.origins.app}/emi-calculator`);
  const next = page.getByTestId('emi-next-button');
  await page.getByTestId('emi-vehicle-cost-input').fill('204500000');
  await next.click();
  await page.getByTestId('emi-down-payment-input').fill('40900000');
  await next.click();
  await page.getByText('Enter the duration of your loan').waitFor();
  await next.click();
  await page.getByText("What's the interest rate?").waitFor();
  await visited.quiet();

  // Browsers don't report event timings for pointer moves, so measure the total script time instead.
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  const scriptSoFar = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0);
  };

  const slider = await page.getByTestId('emi-slider').boundingBox();
  if (!slider) throw new Error('The slider for the rate is missing');
  const y = slider.y + slider.height / 2;
  await page.mouse.move(slider.x, y);
  await page.mouse.down();
  const before = await scriptSoFar();
  await visited.timed(async () => {
    for (let move = 1; move <= MOVES; move += 1) {
      await page.mouse.move(slider.x + (move * slider.width) / MOVES, y);
      await page.waitForTimeout(16);
    }
  });
  const value = ((await scriptSoFar()) - before) / MOVES;
  await page.mouse.up();
  visit.note('Script for one move along the rate slider', { value, unit: 'ms', aim: '16 ms' });
}
