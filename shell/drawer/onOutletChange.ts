import { type SelectionValue } from '@/core/selection';
import { setDisableFetchEnquiryList, setDisableFetchPrebookingList, setLoading } from '@/core/store/app';
import { setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { toast } from '@/core/toast';
import { fetchOfflineData } from '@/services/prefetch';
import { changeOutletId } from '@/shell/session/outlets';

/** Moves the user to another of their outlets. Without its token everything stays as it was. */
export async function onOutletChange({ selectedList: [chosen] }: SelectionValue, closeDrawer: () => void) {
  if (!chosen) return;
  store.dispatch(setLoading(true));
  const token = await changeOutletId(chosen._id);
  if (token.error) {
    toast.error(token.message);
  } else {
    store.dispatch(setDisableFetchEnquiryList(false));
    store.dispatch(setDisableFetchPrebookingList(false));
    store.dispatch(setAuthData({ currentOutlet: { _id: chosen._id, name: chosen.value } }));
    void fetchOfflineData();
    closeDrawer();
  }
  store.dispatch(setLoading(false));
}
