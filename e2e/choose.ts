import { type Page } from '@playwright/test';

/** Chooses an option in a drop-down: the named one, or else the first. */
export async function choose(page: Page, field: string, option?: string) {
  await page.getByTestId(field).click();
  const options = page.locator('[data-testid^="dropdown-single-select-"]');
  await (option ? options.filter({ hasText: option }) : options).first().click();
  await page.getByTestId('dropdown-done-button').click();
}

/**
 * Chooses a day 12 days ahead in the open calendar, which leaves room for a follow-up before it. Finds the day by its
 * date, because the calendar adds months while it is used.
 */
export async function chooseDayAhead(page: Page) {
  const day = new Date(Date.now() + 12 * 24 * 3600_000);
  const name = `${day.getFullYear()}-${day.getMonth()}-${day.getDate()}`;
  await page.getByTestId(`react-native-paper-dates-day-${name}`).click();
  await page.getByText('Apply', { exact: true }).click();
}
