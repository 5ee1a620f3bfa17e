import { expect, signIn, test } from './app';
import { choose } from './choose';

test('if sending a quotation fails with a network error, the user can send it again', async ({ page }) => {
  await signIn(page, 'leader');
  await page.goto('/enquiry-details/lead7');
  await page.getByTestId('option-dialog-cta-button').click();
  await page.getByTestId('send-quotation').click();
  const total = page.getByTestId('quotation-total-price');
  await expect(total).toHaveText('675.065.000');

  await page.getByTestId('price-discount-rate-input').fill('4000000');
  await page.getByTestId('add-custom-item-button').click();
  await page.getByTestId('custom-item-name-input').fill('Seat covers');
  await page.getByTestId('custom-item-amount-input').fill('333333');
  await page.getByTestId('custom-item-submit-button').dblclick();
  await expect(total).toHaveText('676.544.999,63');

  await page.getByTestId('quotation-share-preview-button').click();
  await expect(page.getByTestId('pdf-viewer').locator('canvas')).toBeVisible();
  await page.goBack();
  await page.getByTestId('quotation-share-email-checkbox').click();
  await page.route('**/share-quotation', route => route.abort(), { times: 1 });
  await page.getByTestId('quotation-send-button').click();
  await expect(page.getByText('Network Error')).toBeVisible();
  await expect(total).toHaveText('676.544.999,63');
  await page.getByTestId('quotation-send-button').dblclick();
  await expect(page.getByText('Quotation Shared')).toBeVisible();
  await expect(page).toHaveURL(/enquiry-details\/lead7/);
});

test("if a vehicle's price can't be loaded, the quotation form shows the reason at any scroll position", async ({
  page,
}) => {
  await signIn(page, 'leader');
  await page.goto('/send-quotation/lead7');
  await expect(page.getByTestId('quotation-total-price')).toHaveText('675.065.000');
  const refusal = { status: 400, json: { error: true, message: ['No price'] } };
  await page.route('**/sellingPrices**', route => route.fulfill(refusal));
  const told = page.getByText('No price');

  await choose(page, 'quotation-sales-type-dropdown', 'Fleet');
  await expect(page.getByTestId('not-renewed')).toBeVisible();
  await expect(told).toHaveCount(1);
  await page.setViewportSize({ width: 412, height: 412 });
  await choose(page, 'quotation-sales-type-dropdown', 'Retail');
  await expect(told).toHaveCount(2);
});
