import { type Page } from '@playwright/test';
import { expect, signIn, test } from './app';
import { choose, chooseDayAhead } from './choose';

/**
 * Signs in as an executive with a single overdue follow-up and opens its form. Until the follow-up is saved, the rest
 * of the app is locked.
 */
async function openDueFollowup(page: Page) {
  await signIn(page, 'intan.kusumaningrum');
  await page.getByText(/^Overdue/).click();
  await page.getByTestId('enquiry-card').click();
  await page.getByTestId('option-dialog-cta-button').click();
  await page.getByText('Add New Follow Up').click();
}

test("saving the user's last overdue follow-up unlocks the rest of the app", async ({ page, request }) => {
  await openDueFollowup(page);
  await choose(page, 'add-followup-current-stage-dropdown', 'Negotiation');
  await choose(page, 'add-followup-next-mode-dropdown');
  await choose(page, 'add-followup-next-stage-dropdown');
  await page.getByTestId('add-followup-remarks-input').fill('Wants the red one');
  await request.post('/control/faults', {
    data: { path: '/zep-followup/v1/followup/post-followup', status: 500, message: 'Not now' },
  });
  await page.getByTestId('add-followup-submit-button').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page.getByTestId('add-followup-remarks-input')).toHaveValue('Wants the red one');
  await page.getByTestId('add-followup-submit-button').dblclick();

  await expect(page.getByText('Follow-up saved')).toBeVisible();
  await page.getByTestId('back-button').last().click();
  await expect(page.getByTestId('tab-enquiry')).toBeEnabled();
  await page.getByTestId('tab-dashboard').click();
  await expect(page.getByText(/^You have overdue follow-ups/)).toHaveCount(0);
});

/**
 * Waits until the app has received a position for the test drive. The browser answers position requests in order, so
 * once it has answered the request of this function, the app has its position, too.
 */
const takePosition = (page: Page) =>
  page.evaluate(async () => {
    await navigator.permissions.query({ name: 'geolocation' });
    await new Promise<void>(taken =>
      navigator.geolocation.getCurrentPosition(
        () => taken(),
        () => taken(),
        { timeout: 5000 },
      ),
    );
  });

test("a test drive's distance is measured even if the GPS signal is lost for a while", async ({
  page,
  context,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: -6.2, longitude: 106.8 });
  await openDueFollowup(page);
  await choose(page, 'add-followup-current-stage-dropdown', 'Test Drive');
  await choose(page, 'test-drive-model-dropdown', 'Aruna');
  await choose(page, 'test-drive-vehicle-dropdown');
  await page.clock.install();
  await page.getByTestId('start-test-drive-button').click();
  await expect(page.getByTestId('test-drive-clock')).toBeVisible();
  await takePosition(page);
  for (const latitude of [-6.21, undefined, -6.23]) {
    await context.setGeolocation(latitude === undefined ? null : { latitude, longitude: 106.8 });
    await page.clock.runFor(60_000);
    await takePosition(page);
  }
  await expect(page.getByTestId('test-drive-clock')).toHaveText(/^03:\d\d$/);
  await expect(page.getByTestId('test-drive-distance')).toHaveText('3.34 km');

  // "Back" asks whether to leave the form. The test drive must continue while the question is open, and after the user
  // has decided to stay.
  await page.getByTestId('back-button').last().click();
  await page.getByTestId('custom-back-modal-cancel-button').click();
  await page.getByTestId('end-test-drive-button').click();
  await expect(page.getByTestId('test-drive-route-picture')).toBeVisible();

  await page.getByTestId('test-drive-likely-purchase-date').click();
  await chooseDayAhead(page);
  await choose(page, 'test-drive-current-mode-dropdown');
  await choose(page, 'test-drive-next-mode-dropdown');
  await choose(page, 'test-drive-next-stage-dropdown');
  await page.getByTestId('test-drive-submit-button').click();

  await page.getByTestId('option-dialog-cta-button').click();
  await page.getByText('View Follow-Up History').click();
  await page.getByTestId('view-test-drive-details').click();
  await expect(page.getByText('3.34 Kms')).toBeVisible();
  await expect(page.getByTestId('driven-route')).toBeVisible();
});

test('submitting a follow-up with an incomplete test drive scrolls to the empty field', async ({ page }) => {
  await signIn(page, 'leader');
  await page.goto('/add-enquiry-followup/lead12?enquiry_id=ENQ000012');
  await choose(page, 'add-followup-current-mode-dropdown', 'Showroom Visit');
  await page.getByTestId('add-followup-test-drive-done-checkbox').click();
  await choose(page, 'followup-information-test-drive-model-dropdown-0');
  await choose(page, 'followup-information-test-drive-vehicle-dropdown-0');
  await page.getByTestId('followup-add-more-preference-button').click();
  const lid = page.getByTestId('tapped-spot');
  await expect(lid).toHaveCount(0);
  const isComing = lid.waitFor();
  await page.getByTestId('add-followup-submit-button').click();
  await isComing; // the invisible cover that keeps a second quick tap from pressing another field after scrolling
  await expect(page.getByText('Please Select Model')).toBeVisible();
  const model = (row: number) => page.getByTestId(`followup-information-test-drive-model-dropdown-${row}`);
  await expect(model(1)).toBeInViewport();
  await expect(model(0)).not.toBeInViewport();
});

test('a photo of an identity document stays with this document, even if it arrives late', async ({
  page,
}) => {
  await signIn(page, 'sales');
  await page.goto('/add-enquiry-followup/lead7');
  await choose(page, 'add-followup-current-stage-dropdown', 'Test Drive');
  const documents = page.getByText(/^(Upload|icon\.png)$/);
  const choosing = page.waitForEvent('filechooser');
  await documents.first().click();
  await page.getByTestId('image-source-gallery').click();
  const chooser = await choosing;
  await page.getByTestId('image-source-close').click();
  await documents.last().click();
  await expect(page.getByTestId('image-source-gallery')).toBeVisible();
  await chooser.setFiles('assets/images/icon.png');
  await expect(documents).toHaveText(['icon.png', 'Upload']);
});
