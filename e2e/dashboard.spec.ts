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
