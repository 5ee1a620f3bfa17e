import { toast } from '@/core/screen/toast';
import { serverMessage, shownMessage, successText } from '@/services/serviceResult';
import { type DraftRow } from '@/services/zep/drafts';
import { submission } from '@/widgets/form/submission';
import { createPagedList } from '@/widgets/list/pagedList';
import { type shownKinds } from './draftKinds';

type Kind = ReturnType<typeof shownKinds>[number];

/** Creates the list of one kind of drafts, with its actions. All drafts are loaded at once. */
export function createDraftList(kind: Kind) {
  const list = createPagedList(async (_: { page: number }) => {
    const result = await kind.fetchDrafts();
    if (result.error) return { ...result, message: shownMessage(result.message) };
    return { error: false, data: result.data && { data: result.data, count: result.data.length } };
  });
  const load = () => list.reloadList({});
  return {
    ...kind,
    list,
    load,
    remove: submission(async ({ _id }: DraftRow) => {
      const result = await kind.deleteDraft({ draft_id: _id });
      if (result.error) {
        toast.error(shownMessage(result.message));
        await load(); // the draft may be deleted nevertheless, if only the response was lost
        return;
      }
      list.removeRow(_id);
      toast.success(successText(serverMessage(result.data)));
    }),
  };
}
