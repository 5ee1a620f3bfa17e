import { type Visit } from '@/e2e/bench/visit';

export default async function appointments(visit: Visit) {
  const visited = await visit.signedIn();
  const { page } = visited;
  await page.getByTestId('calendar-grid').scrollIntoViewIfNeeded();
  await visited.quiet();
  const month = await visited.timed(async () => {
    await page.getByTestId('calendar-mode-month').click();
    await page.getByTestId('calendar-more').first().waitFor();
  });
  visit.note('Switching to a month with 1,000 appointments', { value: month, unit: 'ms' });
}
