import { type Visit } from '@/e2e/bench/visit';

export default async function enquiryDetails(visit: Visit) {
  const visited = await visit.signedIn();
  const { page } = visited;
  await page.getByTestId('tab-enquiry').click();
  await page.getByTestId('enquiry-card').first().waitFor();
  await visited.quiet();
  const opening = await visited.timed(async () => {
    await page.getByTestId('enquiry-card').first().click();
    await page.getByTestId('enquiry-customer-name').waitFor();
  });
  visit.note("A tap on an enquiry's card to the customer's name", { value: opening, unit: 'ms' });
}
