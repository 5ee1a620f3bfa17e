import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { ReadingNotRenewed } from '@/widgets/reading/ReadingArea';
import { useAsking } from '@/widgets/reading/useReading';
import { useIsOutOfSight } from './FieldPlace';
import { type FormLists } from './formLists';

/**
 * Asks for the lists on behalf of their page, and says when one is missing. Whoever has just chosen something further down
 * the page is told there.
 */
export function ListsNotice({ of: lists }: { of: FormLists }) {
  useAsking(lists);
  const notice = useRef<View>(null);
  const isOutOfSight = useIsOutOfSight();
  const isMissing = usePart(lists, ({ failure }) => failure !== undefined);
  const isFailureNew = usePart(lists, ({ failure, isLoading }) => failure !== undefined && !isLoading);
  const tellIfUnseen = useEffectEvent(async () => {
    if (await isOutOfSight(notice.current)) void lists.tell();
  });
  useEffect(() => {
    if (isFailureNew) void tellIfUnseen();
  }, [isFailureNew]);
  return (
    isMissing && (
      <View collapsable={false} ref={notice}>
        <ReadingNotRenewed of={lists} />
      </View>
    )
  );
}
