import { type Visit } from '@/e2e/bench/visit';

export default async function followup(visit: Visit) {
  const visited = await visit.signedIn('sales');
  const { page } = visited;
  await page.getByText(/^Overdue/).click();
  await page.getByTestId('enquiry-card').first().click();
  await page.getByTestId('option-dialog-cta-button').click();
  const entry = page.getByText('Add New Follow Up');
  await entry.waitFor();
  await visited.quiet();
  const opening = await visited.timed(async () => {
    await entry.click();
    await page.getByTestId('add-followup-lead').waitFor();
    await page.getByTestId('loading-wrapper').first().waitFor({ state: 'detached' });
  });
  visit.note('Tap to a follow-up form that can be filled in', { value: opening, unit: 'ms' });

  await page.getByTestId('add-followup-remarks-input').click();
  await visited.quiet();
  const script = await visited.longestScript(() => page.keyboard.type('letters', { delay: 100 }));
  visit.note("A letter in a follow-up's remarks", { value: script, unit: 'ms', aim: '16 ms' });
}
