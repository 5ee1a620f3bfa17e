/*
 * Shows a paged list against a simulated back end, with tabs that switch between rows, an empty
 * result and a failure. Choosing a tab changes the kind, an effect then loads the list for that
 * kind, and the list object feeds both the count in the header and the rows. The reload callback
 * repeats the request with the kind now shown.
 */
import { useEffect, useState } from 'react';
import { toast } from '@/core/screen/toast';
import { type ServiceResult } from '@/services/serviceResult';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { TabStrip } from '@/widgets/layout/TabStrip';
import { ListCount } from '@/widgets/list/ListCount';
import { createPagedList } from '@/widgets/list/pagedList';
import { PagedListView } from '@/widgets/list/PagedListView';
import { Text } from '@/widgets/theme/Text';
import { LabelValueGrid } from '@/widgets/values/LabelValueGrid';

type Lead = { _id: string; name: string; model: string };
type Kind = 'rows' | 'none' | 'failure';

const kinds: { type: Kind; label: string }[] = [
  { type: 'rows', label: 'Rows' },
  { type: 'none', label: 'None' },
  { type: 'failure', label: 'Failure' },
];
/**
 * With 15 rows a page, 45 rows make exactly three pages, so the page refused once is also the last
 * one.
 */
const total = 45;
const pageSize = 15;

/**
 * Every fourth lead, starting with the first, gets the long model name: Customer 1, 5, 9 and so
 * on. It shows how a card copes with text that may wrap.
 */
const leads: Lead[] = Array.from({ length: total }, (_, at) => ({
  _id: String(at),
  name: `Customer ${at + 1}`,
  model: at % 4 ? 'Aria' : 'Aria 1.5 Premium AT with a long name',
}));

/** Creates a list with a simulated back end that refuses the third page once. */
function createLeads() {
  // Kept outside the request function so that it lasts from one request to the next, yet belongs
  // to this list alone.
  let isThirdPageRefused = true;
  return createPagedList<{ kind: Kind }, Lead>(async ({ kind, page }) => {
    await new Promise(resolve => setTimeout(resolve, 500));
    // Pages count from one. Page 3 takes the rows from index 30 up to, but not including, 45.
    const isRefused = kind === 'failure' || (page === 3 && isThirdPageRefused);
    // Cleared only after isRefused has been worked out, so the first request for page 3 fails and
    // the next one succeeds.
    if (page === 3) isThirdPageRefused = false;
    const result: ServiceResult<{ data: Lead[]; count: number }> = isRefused
      ? { error: true, message: 'The leads could not be loaded.' }
      : {
          error: false,
          data:
            kind === 'rows'
              ? { data: leads.slice((page - 1) * pageSize, page * pageSize), count: total }
              : { data: [], count: 0 },
        };
    return result;
  });
}

export default function Lists() {
  // The function is passed uncalled, so one list, with its refusal flag, lasts as long as the
  // screen.
  const [list] = useState(createLeads);
  const [kind, setKind] = useState<Kind>('rows');
  // Loads on mount and after each change of tab. The void operator makes the effect return
  // undefined, since React would take any other return value for a cleanup function.
  useEffect(() => void list.loadList({ kind }), [kind, list]);
  const reload = () => list.loadList({ kind });
  return (
    <PagedListView
      header={
        <>
          <TabStrip onChange={setKind} shown={kind} tabs={kinds} testID="kind" />
          <ListCount list={list} reload={reload} />
        </>
      }
      list={list}
      reload={reload}
      renderItem={({ item: { name, model } }) => (
        <CardContainer onCardClick={() => toast.info(name)}>
          <Text weight="bold">{name}</Text>
          <LabelValueGrid
            values={[
              { label: 'Model', value: model },
              { label: 'Next follow-up', value: '' },
            ]}
          />
        </CardContainer>
      )}
    />
  );
}
