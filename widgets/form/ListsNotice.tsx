import { ResourceErrorNotice } from '@/widgets/resource/ResourceView';
import { useLoad } from '@/widgets/resource/useResource';
import { type FormLists } from './formLists';

/** Asks for the lists on behalf of their page, and says when one is missing. */
export function ListsNotice({ of: lists }: { of: FormLists }) {
  useLoad(lists);
  return <ResourceErrorNotice of={lists} />;
}
