import { ResourceErrorNotice } from '@/widgets/resource/ResourceView';
import { useLoad } from '@/widgets/resource/useResource';
import { type FormLists } from './formLists';

/** Loads a form's lists, and shows a notice when one of them is missing. */
export function ListsNotice({ of: lists }: { of: FormLists }) {
  useLoad(lists);
  return <ResourceErrorNotice of={lists} />;
}
