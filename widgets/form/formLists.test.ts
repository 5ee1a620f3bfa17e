import { createFormLists } from './formLists';
import { loadOptions } from './options';

test('if the options of a drop-down can’t be loaded, the form shows the server’s error message', async () => {
  const refused = async () => ({ error: true, message: 'The models are being updated' }) as const;
  const lists = createFormLists([reportError => loadOptions(reportError, refused(), () => {})]);
  await lists.load();
  expect(lists.read().failure).toBe('The models are being updated');
});
