import { answer, configure, sent } from '@/services/testing/cannedAnswers';
import { fetchSalesTypeList } from './catalogue';

test('if the field for the sales type is hidden, the app uses the default sales type from the settings', async () => {
  const DEFAULT_SALES_TYPE_VALUE = { _id: 'RTL', value: 'Retail' };
  answer(() => ({ body: { data: [{ type: 'FLT', value: 'Fleet' }] } }));
  await configure({ DEFAULT_SALES_TYPE_VALUE });
  expect(await fetchSalesTypeList()()).toEqual({ error: false, data: [DEFAULT_SALES_TYPE_VALUE] });
  expect(sent).toEqual([]);

  await configure({ DEFAULT_SALES_TYPE_VALUE, PREBOOKING_SALES_TYPE: true });
  expect(await fetchSalesTypeList()()).toMatchObject({ data: [{ _id: 'FLT', value: 'Fleet' }] });
});
