import { expect, signIn, test } from './app';

test.use({ leads: 400 });

test('a long enquiry list keeps its scroll position while another screen is open', async ({ page }) => {
  await signIn(page, 'manager');
  await page.getByTestId('dashboard-open-enquiries').click();
  const names = page.getByTestId('enquiry-card-name');
  await names.first().hover();
  const scrolled = () =>
    page.evaluate(() => Math.max(...Array.from(document.querySelectorAll('div'), one => one.scrollTop)));
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    expect(await scrolled()).toBeGreaterThan(60_000);
  }).toPass({ intervals: [50], timeout: 40_000 });

  await page.getByTestId('tab-menu').click();
  const place = await scrolled();
  await page.getByTestId('drawer-MY_ACCOUNT').click();
  await page.waitForURL('**/my-account');
  await expect(names.first()).toBeHidden();
  await page.goBack();
  await expect(names.first()).toBeVisible();
  expect(await scrolled()).toBe(place);
});
