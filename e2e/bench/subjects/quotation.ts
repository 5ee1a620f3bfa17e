import { type Visit } from '@/e2e/bench/visit';

export default async function quotation(visit: Visit) {
  const visited = await visit.signedIn('leader', { delay: 100 });
  const { page } = visited;
  const part = (testId: string) => page.getByTestId(testId);

  await page.goto(`${visit.origins.app}/enquiry-details/lead7`);
  await part('option-dialog-cta-button').click();
  await visited.quiet();
  const opening = await visited.timed(async () => {
    await part('send-quotation').click();
    await part('price-discount-rate-input').waitFor();
  });
  visit.note('Tap to a quotation with its price, 100 ms delay', { value: opening, unit: 'ms' });

  for (let rows = 3; rows < 12; rows += 1) {
    await part('price-discount-add-button').click();
    await part('price-discount-dropdown').last().click();
    await page.getByText('Loyal Customer').last().click();
    await part('dropdown-done-button').click();
  }
  await part('price-discount-rate-input').last().click();
  await page.keyboard.press('Control+A');
  await visited.quiet();
  const script = await visited.longestScript(() => page.keyboard.type('1', { delay: 100 }));
  visit.note('A digit in a rate among twelve rows', { value: script, unit: 'ms', aim: '16 ms' });
}
