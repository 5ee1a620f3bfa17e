import { useState } from 'react';

/** Settings of a list or scroll view that loads anew when it is pulled down. */
export function usePullToRefresh(reload: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  async function onRefresh() {
    setRefreshing(true);
    await reload().finally(() => setRefreshing(false));
  }
  return { refreshing, onRefresh: () => void onRefresh() };
}
