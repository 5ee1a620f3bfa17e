import { type Page } from '@playwright/test';
import { choose, chooseDayAhead } from './choose';

const next = (page: Page) => page.getByTestId('next-button').click();

/** Fills in the wizard for a customer with this phone number, up to the consent step, and ticks the consent there. */
export async function fillEnquiry(page: Page, phone: string) {
  await page.getByTestId('personal-information-first-name').fill('Ratih');
  await page.getByTestId('personal-information-phone-number-input').fill(phone);
  await choose(page, 'personal-information-customer-type-dropdown');
  await choose(page, 'personal-information-source-dropdown');
  await next(page);
  await choose(page, 'vehicle-information-model-dropdown');
  await choose(page, 'vehicle-information-buyer-type-dropdown');
  await next(page);
  await planFollowup(page);
}

/** Fills in the follow-up step, goes on to the consent step and ticks the consent. */
export async function planFollowup(page: Page) {
  await page.getByTestId('followup-information-likely-purchase-date').click();
  await chooseDayAhead(page);
  await choose(page, 'followup-information-current-followup-mode-dropdown');
  await choose(page, 'followup-information-next-followup-mode-dropdown');
  await choose(page, 'followup-information-next-followup-stage-dropdown');
  await next(page);
  await page.getByTestId('consent-information-mandatory-consent-all-checkbox').click();
}

export async function drawSignature(page: Page) {
  await page.getByTestId('capture-signature').click();
  const pad = await page.locator('canvas').boundingBox();
  if (!pad) throw new Error('The signature pad is missing');
  await page.mouse.move(pad.x + 40, pad.y + 40);
  await page.mouse.down();
  await page.mouse.move(pad.x + 160, pad.y + 90, { steps: 8 });
  await page.mouse.up();
  await page.getByTestId('signature-apply').click();
}

/** Confirms the phone number with the code that the customer received. */
export async function confirmPhone(page: Page) {
  await page.getByTestId('otp-verification-phone-verify-button').click();
  const code = page.getByTestId('otp-verification-dialog').locator('input');
  await code.fill('123456');
  await code.waitFor({ state: 'detached' });
}
