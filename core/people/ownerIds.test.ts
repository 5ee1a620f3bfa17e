import { growthBookClient } from '@/core/settings/flagClient';
import { setAuthData, setSpecificUserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { concatenateOutletWithUserNameList, generateDynamicUserId, splitOwnerAndOutletId } from './ownerIds';

const separateBy = (separator: string) =>
  growthBookClient.setPayload({ features: { DEALER_SEPARATOR: { defaultValue: separator } } });

test.each([
  ['-', 'OUT-01-E77', ['OUT-01', 'E77']],
  ['-', 'E77', ['', 'E77']],
  ['_', 'OUT_E77_X', ['OUT', 'E77']],
  ['_', 'OUT-01', ['OUT-01', '']],
])('with the separator "%s", the owner id %s is split into %j', async (separator, ownerId, parts) => {
  await separateBy(separator);
  expect(splitOwnerAndOutletId(ownerId)).toEqual(parts);
});

test("the signed-in user's owner id starts with the id of the current outlet", async () => {
  await separateBy('-');
  expect(splitOwnerAndOutletId()).toEqual(['', '']);
  store.dispatch(setSpecificUserDetails({ userId: '7001001-E77' }));
  store.dispatch(setAuthData({ currentOutlet: { _id: '7001002', name: 'Kelapa Gading' } }));
  expect(generateDynamicUserId()).toBe('7001002-E77');
  expect(generateDynamicUserId({ _id: 'A-1', name: '' }, 'B-2-E9')).toBe('A-1-E9');
  expect(splitOwnerAndOutletId(undefined, 'DEALER_NAME')).toBe('7001002');
  expect(concatenateOutletWithUserNameList('A-1', ['E1', 'E2'])).toEqual(['A-1-E1', 'A-1-E2']);
});
