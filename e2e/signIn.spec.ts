import { expect, sendSignInForm, signIn, test } from './app';

for (const [userName, fullName] of [
  ['sales', 'Dewi Lestari Prameswari'],
  ['leader', 'Hendra Gunadi'],
  ['manager', 'Kartika Widyastuti'],
  ['general', 'Surya Adhikara'],
] as const) {
  test(`${userName} signs in, and a restart brings the dashboard back`, async ({ page }) => {
    await signIn(page, userName);
    await expect(page.getByText(fullName).first()).toBeVisible();
    await page.goto('/');
    await page.waitForURL('**/dashboard');
    await expect(page.getByText(fullName).first()).toBeVisible();
  });
}

test('a wrong password is told until the next attempt, and what was typed stays', async ({ page }) => {
  await page.goto('/');
  await sendSignInForm(page, 'sales', 'wrong');
  const refusal = page.getByText('Incorrect username or password');
  await expect(refusal).toBeVisible();
  await expect(page.getByTestId('username-input')).toHaveValue('sales');
  await sendSignInForm(page, 'sales');
  await expect(refusal).toHaveCount(0, { timeout: 1000 });
});

test('another active session waits for an answer, also over a restart', async ({ page, request }) => {
  const reportOtherSession = () => request.post('/control/other-session', { data: { userName: 'sales' } });

  await reportOtherSession();
  await page.goto('/');
  await sendSignInForm(page, 'sales');
  await expect(page.getByTestId('session-alert')).toBeVisible();

  await reportOtherSession();
  await page.goto('/');
  await sendSignInForm(page, 'sales');
  await page.getByTestId('end-other-session-button').click();
  await page.waitForURL('**/dashboard');
});

test('what the form needs is asked for once, beside the scripts', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByTestId('login-button')).toBeVisible();
  const askedBy = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .flatMap(entry => (entry instanceof PerformanceResourceTiming ? entry : []))
      .filter(({ name }) => /\/(flags|texts|fonts)\//.test(name))
      .map(({ initiatorType }) => initiatorType),
  );
  expect(askedBy).toEqual(Array(5).fill('link'));
});

test('a first start without its flags goes on as soon as they can be had', async ({ page }) => {
  await page.route('**/flags/**', route => route.abort());
  await page.goto('/');
  await expect(page.getByTestId('login-button')).toBeVisible();
  await page.unroute('**/flags/**');
  await sendSignInForm(page, 'manager');
  await page.waitForURL('**/dashboard');
});

test('a stalled network keeps nobody from the sign-in form who has started the app before', async ({
  page,
}) => {
  await page.goto('/');
  await expect(page.getByTestId('login-button')).toBeVisible();
  await page.route(/\/(flags|texts)\//, () => undefined); // never responds
  await page.goto('/');
  // Only the first start waits for flags and texts as long as five seconds.
  await expect(page.getByTestId('login-button')).toBeVisible({ timeout: 4500 });
});
