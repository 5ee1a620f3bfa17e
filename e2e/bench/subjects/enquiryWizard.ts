import { type FlagValues } from '@/backend/records/flags';
import { type Visit } from '@/e2e/bench/visit';

/** Flags that show every field in the wizard's longest step, which asks for the details of a company. */
const everyField: FlagValues = {
  CREATE_ENQUIRY: true,
  ENQUIRY_TITLE: true,
  ENQUIRY_SALUTATION: true,
  CREATE_ENQUIRY_CORPORATE_ADDRESS: true,
  REPRESENTATIVE_ROLE: true,
  COMPANY_TYPE: true,
  COMPANY_VAT: true,
  REASON_FOR_PURCHASE: true,
  FLEET_PURCHASE_TYPE: true,
  COMPANY_LEGAL_FORM: true,
  ADDITIONAL_CONTACT_PERSON: true,
  INDUSTRY: true,
  FLEET_REQUIREMENT: true,
  CREATE_ENQUIRY_FINANCE_AVAILING: true,
  ADDRESS_LEVEL_CONFIG: [1, 2, 3, 4, 5],
};

export default async function enquiryWizard(visit: Visit) {
  const visited = await visit.signedIn();
  const { page } = visited;
  await page.request.put(`${visit.origins.app}/control/flags`, { data: everyField });
  await page.reload();
  await visited.quiet();

  const opening = await visited.timed(async () => {
    await page.getByTestId('tab-create-enquiry').click();
    await page.getByTestId('personal-information-first-name').fill('S');
  });
  visit.note('Tap on "Create" to the first letter in a field', { value: opening, unit: 'ms' });

  await page.getByTestId('personal-information-customer-type-dropdown').click();
  await page.getByText('Corporate', { exact: true }).click();
  await page.getByTestId('dropdown-done-button').click();
  for (const [place, field] of [
    ['first', 'personal-information-title-input'],
    ['last', 'personal-information-fleet-requirement-input'],
  ]) {
    await page.getByTestId(String(field)).focus();
    await visited.quiet();
    const script = await visited.longestScript(() => page.keyboard.type('letters', { delay: 100 }));
    visit.note(`A letter in the ${place} field of the longest step`, {
      value: script,
      unit: 'ms',
      aim: '16 ms',
    });
  }
}
