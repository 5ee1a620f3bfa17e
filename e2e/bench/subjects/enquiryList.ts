import { type Page } from '@playwright/test';
import { type Visit } from '@/e2e/bench/visit';

/** Scrolls the list for three seconds. Returns the 95th percentile of the times between two frames. */
const scroll = (page: Page) =>
  page.getByTestId('enquiry-list').evaluate(async list => {
    const times: number[] = [];
    const start = performance.now();
    for (let last = start; last - start < 3000;) {
      list.scrollBy(0, 60);
      const now = await new Promise<number>(next => requestAnimationFrame(next));
      times.push(now - last);
      last = now;
    }
    return times.sort((a, b) => a - b)[Math.floor(times.length * 0.95)] ?? 0;
  });

async function scrollFarDown(page: Page) {
  const list = page.getByTestId('enquiry-list');
  while ((await list.evaluate(({ scrollTop }) => scrollTop)) < 51_000) {
    await list.evaluate(box => box.scrollBy(0, 2000));
    await page.waitForTimeout(50);
  }
}

/** Makes the filter as long as in a market with 300 lead sources. */
const lengthenFilter = (page: Page) =>
  page.route('**/v1/filters/get-filters', async route => {
    const response = await route.fetch();
    const answer = await response.json();
    const sources = Array.from({ length: 300 }, (_, at) => [String(1000 + at), `Source ${at}`]);
    for (const group of answer.data) {
      if (group.key === 'lead_source_id') group.data = Object.fromEntries(sources);
    }
    await route.fulfill({ response, json: answer });
  });

export default async function enquiryList(visit: Visit) {
  const visited = await visit.signedIn();
  const { page } = visited;
  await lengthenFilter(page);
  const firstCard = () => page.getByTestId('enquiry-card').first().waitFor();

  const opening = await visited.timed(async () => {
    await page.getByTestId('dashboard-open-enquiries').click();
    await firstCard();
  });
  visit.note('Home screen to the list of 1,000 enquiries', { value: opening, unit: 'ms' });

  await page.getByTestId('enquiry-search-filter').click();
  await page.getByTestId('filter-lead_source_id').click();
  await visited.quiet();
  const tick = (source: number) =>
    visited.longestReaction(() => page.getByTestId(`filter-lead_source_id-${source}`).click());
  // The first tick takes longer, because it also renders the tick icon for the first time.
  visit.note('First tick in a filter of 300 choices', {
    value: await tick(1003),
    unit: 'ms',
    aim: '80 ms',
  });
  visit.note('Second tick in this filter', { value: await tick(1004), unit: 'ms', aim: '60 ms' });
  await page.mouse.click(200, 10);
  await page.getByTestId('filter-sheet').waitFor({ state: 'hidden' });

  let frame = 0;
  await visited.timed(async () => {
    frame = await scroll(page);
  });
  visit.note('Scrolling the list: 95 of 100 frames within', { value: frame, unit: 'ms' });

  await scrollFarDown(page);
  await visited.quiet();
  await page.getByTestId('tab-menu').click();
  await page.getByTestId('drawer-MY_ACCOUNT').waitFor();
  const leaving = await visited.timed(async () => {
    await page.getByTestId('drawer-MY_ACCOUNT').click();
    await page.waitForURL('**/my-account');
  });
  visit.note('Leaving the list, scrolled down by 51,000 pixels', { value: leaving, unit: 'ms' });
  const back = await visited.timed(async () => {
    await page.goBack();
    await firstCard();
    return visited.quiet();
  });
  visit.note('Returning to the list, up to the last response', { value: back, unit: 'ms' });
}
