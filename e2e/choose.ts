import { type Page } from '@playwright/test';

/** Picks an option of a drop-down, the first one unless one is named. */
export async function choose(page: Page, field: string, option?: string) {
  await page.getByTestId(field).click();
  const options = page.locator('[data-testid^="dropdown-single-select-"]');
  await (option ? options.filter({ hasText: option }) : options).first().click();
  await page.getByTestId('dropdown-done-button').click();
}

/** Takes a day far enough ahead for another contact before it. By its date: the calendar grows while it is used. */
export async function chooseDayAhead(page: Page) {
  const day = new Date(Date.now() + 12 * 24 * 3600_000);
  const name = `${day.getFullYear()}-${day.getMonth()}-${day.getDate()}`;
  await page.getByTestId(`react-native-paper-dates-day-${name}`).click();
  await page.getByText('Apply', { exact: true }).click();
}
