import { type Visit } from '@/e2e/bench/visit';

export default async function prebooking(visit: Visit) {
  const visited = await visit.signedIn('rangga.aditama', { delay: 100 });
  const { page } = visited;
  const part = (testId: string) => page.getByTestId(testId);

  // The signed-in executive must have no overdue follow-ups. Otherwise the menu entry for a new pre-booking would be
  // locked.
  await page.goto(`${visit.origins.app}/enquiry-details/lead29`);
  await part('option-dialog-cta-button').click();
  await visited.quiet();
  const opening = await visited.timed(async () => {
    await part('pre-booking-request').click();
    await part('prebooking-customer-first-name-input').click();
    await page.keyboard.type('A');
  });
  visit.note('Tap to the first letter of a pre-booking, 100 ms delay', { value: opening, unit: 'ms' });

  // Open a booking instead of a pre-booking: only bookings can order vehicles from the factory, which shows the fields
  // for vehicle numbers.
  await page.goto(`${visit.origins.app}/create-booking/lead9?from=CREATE_BOOKING_FROM_ENQUIRY&isEdit=false`);
  const next = part('prebooking-next-button');
  await part('prebooking-customer-details-quantity-input').fill('10');
  await next.click();
  await part('prebooking-address-information-container').waitFor();
  await next.click();
  await page.getByText(/Color \| /).click();
  await part('prebooking-vehicle-details-factory-order-checkbox').click();
  for (let vehicle = 1; vehicle <= 10; vehicle += 1) {
    await part(`prebooking-vehicle-details-custom-vin-${vehicle}-input`).fill(`MHK${vehicle}`);
  }
  await visited.quiet();
  const letter = await visited.longestScript(() => page.keyboard.type('A', { delay: 100 }));
  visit.note('Script for a letter in the last of ten vehicle numbers', {
    value: letter,
    unit: 'ms',
    aim: '16 ms',
  });
}
