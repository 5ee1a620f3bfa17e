import { useState } from 'react';

/** Returns props for a list or scroll view that reloads when the user pulls it down. */
export function usePullToRefresh(reload: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  async function onRefresh() {
    setRefreshing(true);
    await reload().finally(() => setRefreshing(false));
  }
  return { refreshing, onRefresh: () => void onRefresh() };
}
