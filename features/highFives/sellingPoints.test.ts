import { signInApp } from '@/backend/signedInApp';
import { until } from '@/backend/until';
import { createSellingPoints } from './sellingPoints';

test('if the user switches models quickly, only the selling points of the last one are shown', async () => {
  const { faults } = await signInApp('sales');
  const points = createSellingPoints();
  await points.lists.load();
  points.chooseFirst();
  await points.features.requireData();
  const features = () => points.features.read().data?.map(({ feature }) => feature);
  expect(features()).toContain('Fits four bicycles');
  expect([points.canMovePrev(points.getState()), points.canMoveNext(points.getState())]).toEqual([
    false,
    true,
  ]);

  faults.add({ path: '/website/api-website/model/keyfeature/BYU', delay: 50 });
  points.onMoveModel('NEXT');
  points.onMoveModel('NEXT');
  await new Promise(resolve => setTimeout(resolve, 100));
  expect(points.getState().modelValue?.text).toBe('Cakra');
  expect(features()).toContain('Panorama roof');

  points.onModelChange({ selectedList: [{ _id: 'ELG', value: 'Elang' }], text: 'Elang' });
  await until(() => !points.features.read().isLoading);
  expect(features()).toBeUndefined();
  const refusal = 'This model has no key features yet';
  expect(points.features.read().failure).toBe(refusal);
});
