import { toast } from '@/core/screen/toast';
import { serverMessage, shownMessage } from '@/services/serviceResult';
import { type DraftRow } from '@/services/zep/drafts';
import { submission } from '@/widgets/form/submission';
import { createPagedList } from '@/widgets/list/pagedList';
import { type shownKinds } from './draftKinds';

type Kind = ReturnType<typeof shownKinds>[number];

/** The drafts of one kind, which come all at once, and what can be done with them. */
export function createDraftList(kind: Kind) {
  const list = createPagedList(async (_: { page: number }) => {
    const result = await kind.fetchDrafts();
    if (result.error) return { ...result, message: shownMessage(result.message) };
    return { error: false, data: result.data && { data: result.data, count: result.data.length } };
  });
  return {
    ...kind,
    list,
    load: () => list.reloadList({}),
    remove: submission(async ({ _id }: DraftRow) => {
      const result = await kind.deleteDraft({ draft_id: _id });
      if (result.error) return toast.error(shownMessage(result.message));
      list.removeRow(_id);
      toast.success(shownMessage(serverMessage(result.data)));
    }),
  };
}
