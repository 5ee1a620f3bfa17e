import { expect, signIn, test } from './app';

test('an amount is corrected in its middle; a second tap leaves the next question alone', async ({
  page,
}) => {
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
