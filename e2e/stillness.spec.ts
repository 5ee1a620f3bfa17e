import { type Page } from '@playwright/test';
import { expect, signIn, test } from './app';

const part = (page: Page, testId: string) => page.getByTestId(testId).first();

const cases = [
  {
    late: 'a lead score',
    request: /\/lead-scoring\/score\//,
    path: '/enquiry-details/lead31',
    still: (page: Page) => page.getByText('LEAD SCORE'),
    whatComes: (page: Page) => part(page, 'lead-score-headline'),
  },
  {
    late: 'the list of a drop-down',
    request: /\/manufacturers\/\w+\/models/,
    path: '/create-potential-lead',
    open: 'potential-lead-model',
    still: (page: Page) => part(page, 'dropdown-done-button'),
    whatComes: (page: Page) => page.locator('[data-testid^="dropdown-single-select-"]').nth(5),
  },
  {
    late: 'the font of an icon',
    request: /MaterialCommunityIcons.*\.ttf/,
    path: '/consent-update/lead31',
    still: (page: Page) => part(page, 'checkbox-label'),
    whatComes: (page: Page) => part(page, 'checkbox').getByText(/./),
  },
];

for (const { late, request, path, open, still, whatComes } of cases) {
  test(`the page layout doesn't shift when ${late} loads late`, async ({ page }) => {
    await signIn(page, 'manager');
    let release = () => {};
    const released = new Promise<void>(resolve => (release = resolve));
    await page.route(request, async route => {
      await released;
      await route.continue();
    });
    await page.goto(path);
    if (open) await part(page, open).click();
    await still(page).waitFor();
    const place = await still(page).boundingBox();
    await expect(whatComes(page)).toHaveCount(0);
    release();
    await whatComes(page).waitFor();
    expect(await still(page).boundingBox()).toEqual(place);
  });
}
