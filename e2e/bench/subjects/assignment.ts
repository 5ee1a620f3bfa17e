import { type Page } from '@playwright/test';
import { type Visit } from '@/e2e/bench/visit';

async function loadLeads(page: Page, wanted: number) {
  const count = page.getByTestId('selection-count');
  await page.getByTestId('lead-tick').first().waitFor();
  await page.mouse.move(200, 500);
  while (parseInt(await count.innerText(), 10) < wanted) {
    await page.mouse.wheel(0, 3000);
    await page.waitForTimeout(50);
  }
}

/**
 * Returns the position of a check box that is already in view. Otherwise the browser would scroll to the check box
 * first, and the measured time would include the scrolling.
 */
const boxInSight = (page: Page) =>
  page.getByTestId('lead-tick').evaluateAll(boxes => {
    const places = boxes.map(box => box.getBoundingClientRect());
    const seen = places.find(({ top }) => top > 250 && top < 750);
    if (!seen) throw new Error('No check box is in view');
    return { x: seen.x + seen.width / 2, y: seen.y + seen.height / 2 };
  });

export default async function assignment(visit: Visit) {
  const visited = await visit.signedIn();
  const { page } = visited;
  await page.goto(`${visit.origins.app}/assign-reassign-leads`);
  await loadLeads(page, 200);
  await visited.quiet();
  const { x, y } = await boxInSight(page);
  // Managers tick many leads in a row, so measure a later tick: the first one also renders the tick icon for the first
  // time.
  await page.mouse.click(x, y);
  await visited.quiet();
  const card = await visited.longestReaction(() => page.mouse.click(x, y));
  visit.note('Ticking one of 200 leads, shown as cards', { value: card, unit: 'ms', aim: '50 ms' });

  await page.setViewportSize({ width: 1440, height: 820 });
  await page.getByTestId('data-table').waitFor();
  const boxes = page.getByTestId('data-table-list').getByRole('checkbox');
  await boxes.nth(2).click();
  await visited.quiet();
  const row = await visited.longestReaction(() => boxes.nth(3).click());
  visit.note('Ticking one of 200 leads, shown as a table', { value: row, unit: 'ms', aim: '50 ms' });
}
