import { type Page } from '@playwright/test';

/** Picks an option of a drop-down, the first one unless one is named. */
export async function choose(page: Page, field: string, option?: string) {
  await page.getByTestId(field).click();
  const options = page.locator('[data-testid^="dropdown-single-select-"]');
  await (option ? options.filter({ hasText: option }) : options).first().click();
  await page.getByTestId('dropdown-done-button').click();
}
