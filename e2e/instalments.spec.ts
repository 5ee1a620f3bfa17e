import { expect, signIn, test } from './app';

test('the user can edit digits in the middle of an amount in the instalment calculator', async ({ page }) => {
  await signIn(page, 'sales');
  await page.goto('/emi-calculator');
  const cost = page.getByTestId('emi-vehicle-cost-input');
  await cost.fill('7600000');
  await cost.press('Home');
  for (let sign = 0; sign < '7.6'.length; sign += 1) await cost.press('ArrowRight');
  await cost.press('Backspace');
  await cost.press('5');
  await expect(cost).toHaveValue('7.500.000');

  await page.getByTestId('emi-next-button').dblclick();
  await expect(page.getByTestId('emi-down-payment-input')).toBeVisible();
  await expect(page.getByText('Please enter a valid down payment')).toHaveCount(0);
});

test('typing into a field of the instalment calculator replaces its initial 0', async ({ page }) => {
  await signIn(page, 'manager');
  await page.goto('/emi-calculator');
  for (const [field, typed] of [
    ['emi-amount-input', '250.000.000'],
    ['emi-rate-input', '7.5'],
    ['emi-tenure-input', '48'],
  ] as const) {
    const input = page.getByTestId(field);
    await input.click();
    await expect.poll(() => page.evaluate(() => getSelection()?.toString())).toBe('0');
    await page.keyboard.type(typed);
    await expect(input).toHaveValue(typed);
  }
});
