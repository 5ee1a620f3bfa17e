import { openOnce } from '@/core/screen/openOnce';
import { type DuplicateLead, setReplicatedLeadDetails } from '@/core/store/app';
import { store } from '@/core/store/store';

/** Shows the leads that one customer has at several outlets. */
export function openReplicatedLeads(leads: DuplicateLead[] = []) {
  store.dispatch(setReplicatedLeadDetails(leads));
  openOnce('/(protectedStack)/replicated-lead-detail-list');
}
