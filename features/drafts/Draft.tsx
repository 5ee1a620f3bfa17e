import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { openOnce } from '@/core/screen/openOnce';
import { usePart } from '@/core/screen/screenStore';
import { EnquiryCard } from '@/features/leads/card/EnquiryCard';
import { t } from '@/i18n/i18n';
import { type DraftRow } from '@/services/zep/drafts';
import { useViewChange } from '@/widgets/buttons/DoubleTapGuard';
import { TabStrip } from '@/widgets/layout/TabStrip';
import { ListCount } from '@/widgets/list/ListCount';
import { PagedListView } from '@/widgets/list/PagedListView';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { type DraftKind, shownKinds } from './draftKinds';
import { createDraftList } from './draftList';

/** The forms that the user left unfinished. */
export function Draft() {
  const [lists] = useState(() => shownKinds().map(createDraftList));
  const [shown, setShown] = useState<DraftKind>('ENQUIRIES');
  return (
    <View style={globalStyles.container} testID="draft-screen">
      <TabStrip
        onChange={setShown}
        shown={shown}
        tabs={lists.map(({ kind, label, tabId }) => ({ type: kind, label: t(label), testID: tabId }))}
        testID="draft-tab"
      />
      {lists.map(drafts => drafts.kind === shown && <Drafts drafts={drafts} key={shown} />)}
    </View>
  );
}

/**
 * The drafts of one kind. They are loaded whenever the screen comes into view, because a draft that the user has
 * reopened may have been sent since.
 */
function Drafts({ drafts }: { drafts: ReturnType<typeof createDraftList> }) {
  const { kind, card, list, load, remove, reopen } = drafts;
  useFocusEffect(useCallback(() => void load(), [load]));
  // When a draft is deleted, the next one moves up and its button is under the finger: block a second quick tap.
  useViewChange(usePart(list, ({ rows }) => rows.length));
  const testID = `draft-${kind.toLowerCase()}`;
  const renderItem = useCallback(
    ({ item }: { item: DraftRow }) => (
      <EnquiryCard
        from={card}
        isCardDisabled
        item={item}
        onDeletePress={() => void remove(item)}
        onEditPress={() => openOnce(reopen(item))}
        testID={`${testID}-card-${item._id}`}
      />
    ),
    [card, remove, reopen, testID],
  );
  return (
    <PagedListView
      emptyTestID={`${testID}-empty-state`}
      header={<ListCount list={list} reload={load} />}
      isPulledToRefresh={false}
      list={list}
      reload={load}
      renderItem={renderItem}
      testID={`${testID}-list`}
    />
  );
}
