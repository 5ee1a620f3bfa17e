import { answer, configure, sent } from '@/services/testing/cannedAnswers';
import { fetchSalesTypeList } from './catalogue';

test("sales types aren't requested if their field is hidden and a default is configured", async () => {
  const DEFAULT_SALES_TYPE_VALUE = { _id: 'RTL', value: 'Retail' };
  answer(() => ({ body: { data: [{ type: 'FLT', value: 'Fleet' }] } }));
  await configure({ DEFAULT_SALES_TYPE_VALUE });
  expect(await fetchSalesTypeList()()).toEqual({ error: false, data: [DEFAULT_SALES_TYPE_VALUE] });
  expect(sent).toEqual([]);

  await configure({ DEFAULT_SALES_TYPE_VALUE, PREBOOKING_SALES_TYPE: true });
  expect(await fetchSalesTypeList()()).toMatchObject({ data: [{ _id: 'FLT', value: 'Fleet' }] });
});
