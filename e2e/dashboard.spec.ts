import { day } from '../backend/records/days';
import { expect, signIn, test } from './app';

const tiles = {
  sales: ['dashboard-open-enquiry-followup-due'],
  manager: [
    'dashboard-request-to-lost',
    'dashboard-request-to-reopen',
    'dashboard-unprocess-lead',
    'dashboard-open-enquiries',
    'dashboard-enquiry-followup-due-vs-done',
  ],
};

for (const [userName, testIds] of Object.entries(tiles)) {
  test(`${userName}: each count is that of the list behind it`, async ({ page }) => {
    await signIn(page, userName);
    for (const testId of testIds) {
      const tile = page.getByTestId(testId);
      await expect(tile).toContainText(/[1-9]/);
      const count = /[1-9]\d*/.exec(await tile.innerText())?.[0];
      await tile.click();
      await expect(page.getByTestId('list-count')).toHaveText(new RegExp(`^${count} `));
      await page.getByTestId('tab-dashboard').click();
    }
  });
}

test('the week that was turned to stays in view when the window gets another width', async ({ page }) => {
  await signIn(page, 'manager');
  const strip = page.getByTestId('dashboard-calender-strip');
  const today = strip.getByTestId(`dashboard-day-${day(0)}`);
  const [back, onward] = [strip.getByTestId('icon-button').first(), strip.getByTestId('icon-button').nth(1)];
  await expect(today).toBeInViewport();
  await onward.click();
  await expect(today).not.toBeInViewport();
  await back.click();
  const { width, height } = page.viewportSize() ?? { width: 412, height: 915 };
  await page.setViewportSize({ width: width + 100, height });
  // The list of the old width reports its end a little later.
  await page.waitForTimeout(300);
  await page.setViewportSize({ width, height });
  await expect(today).toBeInViewport();
});
