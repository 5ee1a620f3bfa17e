import { type Locator, type Page } from '@playwright/test';
import { expect, signIn, test } from './app';

/**
 * Taps the same spot twice. The second tap waits until the result of the first one (`answer`) is visible. The clock is
 * stopped, so that the app sees two quick taps even if the first one takes long.
 */
async function tapTwice(page: Page, button: Locator, answer: Locator) {
  await button.scrollIntoViewIfNeeded();
  const place = await button.boundingBox();
  if (!place) throw new Error('The button to tap is missing');
  const tap = () => page.mouse.click(place.x + place.width / 2, place.y + place.height / 2);
  await page.evaluate(() => {
    const now = Date.now();
    Date.now = () => now;
  });
  await tap();
  await expect(answer).toBeVisible();
  await tap();
  await page.waitForLoadState('networkidle');
}

test('a double tap deletes or saves only one draft', async ({ page }) => {
  await signIn(page, 'leader');
  await page.goto('/draft');
  await expect(page.getByText('2 results found')).toBeVisible();
  await tapTwice(page, page.getByTestId(/delete/).first(), page.getByText('1 results found'));
  await expect(page.getByText('1 results found')).toBeVisible();

  await page.goto('/send-quotation/lead7');
  await expect(page.getByTestId('quotation-total-price')).toHaveText('675.065.000');
  await tapTwice(page, page.getByTestId('quotation-draft-button'), page.getByText('Draft saved'));
  await page.goto('/draft');
  await page.getByText('Quotations', { exact: true }).click();
  await expect(page.getByText('2 results found')).toBeVisible();
});
