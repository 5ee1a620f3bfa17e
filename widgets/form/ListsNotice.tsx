import { ResourceErrorNotice } from '@/widgets/resource/ResourceView';
import { useLoad } from '@/widgets/resource/useResource';
import { type FormLists } from './formLists';

/**
 * Loads the data that a form needs, such as the lists of its drop-downs, and shows a notice if some of it is missing.
 */
export function ListsNotice({ of: lists }: { of: FormLists }) {
  useLoad(lists);
  return <ResourceErrorNotice of={lists} />;
}
