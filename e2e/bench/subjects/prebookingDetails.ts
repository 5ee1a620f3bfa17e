import { type Visit } from '@/e2e/bench/visit';

export default async function prebookingDetails(visit: Visit) {
  const visited = await visit.signedIn('rangga.aditama');
  const { page } = visited;
  await page.getByTestId('tab-prebooking').click();
  await page.getByTestId('prebooking-card').first().waitFor();
  await visited.quiet();
  const opening = await visited.timed(async () => {
    await page.getByTestId('prebooking-card').first().click();
    await page.getByTestId('prebooking-customer-name').waitFor();
  });
  visit.note("A tap on a pre-booking's card to the customer's name", { value: opening, unit: 'ms' });
}
