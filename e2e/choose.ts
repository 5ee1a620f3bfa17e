import { expect, type Page } from '@playwright/test';

/** Chooses an option in a drop-down: the named one, or else the first. */
export async function choose(page: Page, field: string, option?: string) {
  await page.getByTestId(field).click();
  const options = page.locator('[data-testid^="dropdown-single-select-"]');
  await (option ? options.filter({ hasText: option }) : options).first().click();
  await page.getByTestId('dropdown-done-button').click();
}

/**
 * Chooses a day 12 days ahead in the open calendar, which leaves room for a follow-up before it. Taps again if the day
 * wasn't selected: while the calendar scrolls, it renders its months anew, and a tap on the old ones is lost.
 */
export async function chooseDayAhead(page: Page) {
  const date = new Date(Date.now() + 12 * 24 * 3600_000);
  const [day, month, year] = [date.getDate(), date.getMonth(), date.getFullYear()];
  const typed = [day, month + 1, year].map(part => String(part).padStart(2, '0')).join('-');
  await expect(async () => {
    await page.getByTestId(`react-native-paper-dates-day-${year}-${month}-${day}`).click();
    await expect(page.getByTestId('date-picker-from')).toHaveValue(typed, { timeout: 1000 });
  }).toPass();
  await page.getByText('Apply', { exact: true }).click();
}
