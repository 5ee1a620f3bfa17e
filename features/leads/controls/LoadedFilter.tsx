import { type ReactNode } from 'react';
import { type ReadonlyStore, usePart } from '@/core/screen/screenStore';
import { type FilterGroup } from '@/features/leads/query/filterSelection';
import { t } from '@/i18n/i18n';
import { NoRows } from '@/widgets/list/NoRows';
import { EmptyList } from '@/widgets/states/EmptyList';
import { Loader } from '@/widgets/states/Loader';

/** What a filter needs from its list of leads: the choices, and the functions that load and apply them. */
export type FilterQuery = {
  state: ReadonlyStore<{ filterGroups?: FilterGroup[]; areFilterGroupsLoading: boolean }>;
  loadFilterGroups: () => Promise<unknown>;
  needFilterGroups: () => void;
  applyFilter: (groups: FilterGroup[]) => void;
  clearFilter: () => void;
};

type LoadedFilterProps = { query: FilterQuery; children: ReactNode };

/** Shows the filter once its choices have loaded. Until then, shows that they are loading or couldn't be loaded. */
export function LoadedFilter({ query, children }: LoadedFilterProps) {
  const groupCount = usePart(query.state, state => state.filterGroups?.length);
  const isLoading = usePart(query.state, state => state.areFilterGroupsLoading);
  if (groupCount) return children;
  if (groupCount === 0) return <EmptyList />;
  if (isLoading) return <Loader />;
  return <NoRows failure={t('common.errors.somethingWrong')} onRetry={() => void query.loadFilterGroups()} />;
}
