import { expect, signIn, test } from './app';

test('a second quick tap on the button that deletes a draft leaves the next draft alone', async ({
  page,
}) => {
  await signIn(page, 'manager');
  await page.goto('/draft');
  await expect(page.getByText('2 results found')).toBeVisible();
  const place = await page
    .getByTestId(/delete/)
    .first()
    .boundingBox();
  if (!place) throw new Error('There is nothing to delete');
  const tap = () => page.mouse.click(place.x + place.width / 2, place.y + place.height / 2);
  await tap();
  await expect(page.getByText('1 results found')).toBeVisible();
  await tap();
  await expect(page.getByText('Draft deleted')).toBeVisible();
  await expect(page.getByText('1 results found')).toBeVisible();
});
