import { type Visit } from '@/e2e/bench/visit';

export default async function dropDown(visit: Visit) {
  const open = await visit.open();
  await open.page.goto(`${visit.origins.gallery}/dropdowns`);
  await open.page.getByTestId('district').click();
  await open.page.getByTestId('dropdown-search-input').focus();
  await open.quiet();
  const reaction = await open.longestReaction(() => open.page.keyboard.type('1', { delay: 100 }));
  visit.note('A letter in the search of a drop-down of 2,000', { value: reaction, unit: 'ms', aim: '50 ms' });
}
