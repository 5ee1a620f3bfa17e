import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { useNetworkReturn } from '@/core/screen/useNetworkReturn';
import { createBulkList } from './bulkList';
import { type BulkListName, bulkSource } from './bulkSources';

/** Creates a screen's list of leads in which many can be changed at once. */
export function useBulkList(name: BulkListName) {
  const [bulk] = useState(() => createBulkList(bulkSource(name)));
  const isFocused = useIsFocused();
  useEffect(() => bulk.stop, [bulk]);
  useEffect(() => bulk.tellOfLostTicks(), [bulk]);
  useEffect(() => {
    if (isFocused) void bulk.show();
  }, [bulk, isFocused]);
  useNetworkReturn(bulk.onNetworkReturn);
  return bulk;
}
