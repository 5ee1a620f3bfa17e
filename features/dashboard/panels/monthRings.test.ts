import { targetConversionInitialData } from '@/core/store/dashboardScreen';
import { cappedPercentage, conversionRings, type Ring, targetRings } from './monthRings';

test.each([
  [0, 0, 0],
  [3, 0, 100],
  [9, 4, 100],
  [1, 8, 13],
  [3, 8, 38],
  [167, 500, 33],
  [23, 40, 58],
])('a progress ring on the home screen shows %d of %d as %d %%', (part, whole, percentage) => {
  expect(cappedPercentage(part, whole)).toBe(percentage);
});

test('each progress ring on the home screen shows a stage of the sale as a percentage of an earlier stage or of its target', () => {
  const month = {
    ...targetConversionInitialData,
    enquiry: 40,
    grossBooking: 10,
    netRetail: 5,
    prebooking: 20,
    target: { enquiry: 80, grossBooking: 10, netRetail: 20, accesories: 0 },
  };
  const shown = (rings: Ring[]) => rings.map(ring => ring.percentage(month));
  expect(shown(conversionRings(true))).toEqual([25, 50]);
  expect(shown(conversionRings(false))).toEqual([50]);
  expect(shown(targetRings(true))).toEqual([50, 100, 25, 0]);
  expect(shown(targetRings(false))).toEqual([50]);
});
