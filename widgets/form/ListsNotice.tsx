import { ReadingNotRenewed } from '@/widgets/reading/ReadingArea';
import { useAsking } from '@/widgets/reading/useReading';
import { type FormLists } from './formLists';

/** Asks for the lists on behalf of their page, and says when one is missing. */
export function ListsNotice({ of: lists }: { of: FormLists }) {
  useAsking(lists);
  return <ReadingNotRenewed of={lists} />;
}
