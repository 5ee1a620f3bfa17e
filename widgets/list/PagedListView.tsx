import { FlashList, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import { useIsFocused, useScrollToTop } from 'expo-router';
import {
  Activity,
  memo,
  type ReactNode,
  useCallback,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { usePart } from '@/core/screen/screenStore';
import { useNetworkReturn } from '@/core/screen/useNetworkReturn';
import { ErrorBoundary } from '@/widgets/states/ErrorBoundary';
import { Loader } from '@/widgets/states/Loader';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { lightColors } from '@/widgets/theme/theme';
import { cellOf } from './listCell';
import { ListFoot } from './ListFoot';
import { NoRows } from './NoRows';
import { type LoadManner, type PagedList } from './pagedList';
import { useHidingHeader } from './useHidingHeader';
import { useKeptPlace } from './useKeptPlace';
import { usePullToRefresh } from './usePullToRefresh';

type PagedListViewProps<Body extends object, Row extends { _id: string }> = {
  list: PagedList<Body, Row>;
  /** Stands above the rows, and is out of the way while the user scrolls down. `ListCount` is its last line. */
  header: ReactNode;
  /** Stands under the header, and stays in sight. `ListCount` may be in it instead. */
  pinned?: ReactNode;
  renderItem: ListRenderItem<Row>;
  /** For a list that the user pulls down, or that could not be loaded. */
  reload: (manner?: LoadManner) => Promise<unknown>;
  isPulledToRefresh?: boolean;
  /** As many as there is room for, when not given. */
  columns?: number;
  testID?: string;
  /** Of what stands in place of rows. */
  emptyTestID?: string;
};

/** Below this width a card is hard to read; where there is room for more, cards stand side by side. */
const narrowestColumn = 380;

/** Search, tabs and the way back stay free while the rows wait for an answer. */
export function PagedListView<Body extends object, Row extends { _id: string }>({
  list,
  header,
  pinned,
  renderItem,
  reload,
  isPulledToRefresh = true,
  columns: wantedColumns,
  testID,
  emptyTestID,
}: PagedListViewProps<Body, Row>) {
  // What is ticked is for the rows to watch: a tick must not draw the list.
  const rows = usePart(list, state => state.rows);
  const body = usePart(list, state => state.body);
  const isLoading = usePart(list, state => state.isLoading);
  const failure = usePart(list, state => state.failure);
  const listRef = useRef<FlashListRef<Row>>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const hidingHeader = useHidingHeader();
  const pullToRefresh = usePullToRefresh(() => reload('quietly'));
  const columns = wantedColumns ?? Math.max(1, Math.floor(size.width / narrowestColumn));
  const keptPlace = useKeptPlace(listRef, columns);
  const isFocused = useIsFocused();
  const [Cell] = useState(() => cellOf(() => list.read().rows.length));

  useNetworkReturn(list.loadMissing);
  useScrollToTop(listRef);
  const beginAtTop = useEffectEvent(() => {
    keptPlace.beginAtTop();
    hidingHeader.followScroll(0);
  });
  const shownBody = useRef(body);
  useEffect(() => {
    // A screen that comes back into view does this again, though nothing else was asked for.
    if (body && body !== shownBody.current) beginAtTop();
    shownBody.current = body;
  }, [body]);
  const showNotice = useEffectEvent(hidingHeader.show);
  useEffect(() => {
    if (failure) showNotice();
  }, [failure]);

  const renderCell = useCallback<ListRenderItem<Row>>(
    row => (
      <View style={styles.cell}>
        <ErrorBoundary of={row.item}>{renderItem(row)}</ErrorBoundary>
      </View>
    ),
    [renderItem],
  );

  function followLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.width > 0) setSize(layout);
    keptPlace.followSize(layout.width);
  }

  return (
    <View onLayout={followLayout} style={styles.frame}>
      {/* Over the list, but before it for whoever goes on by key or by a screen reader. */}
      <Animated.View onLayout={hidingHeader.onLayout} style={[styles.header, hidingHeader.style]}>
        <View onFocus={hidingHeader.show} onLayout={hidingHeader.onHidingPartLayout}>
          {header}
        </View>
        {pinned}
      </Animated.View>
      {size.width > 0 && hidingHeader.height > 0 && (
        <View style={globalStyles.fill}>
          <LoadingWrapper loading={isLoading && rows.length > 0}>
            <Activity mode={keptPlace.isCovered ? 'hidden' : 'visible'}>
              <WhileInView isInView={isFocused}>
                <FlashList
                  CellRendererComponent={Cell}
                  ListEmptyComponent={
                    <View
                      style={[styles.noRows, { height: size.height - hidingHeader.height }]}
                      testID={isLoading ? undefined : emptyTestID}
                    >
                      {isLoading ? (
                        <Loader size="large" />
                      ) : (
                        (body || failure) && <NoRows failure={failure} onRetry={() => void reload()} />
                      )}
                    </View>
                  }
                  ListFooterComponent={<ListFoot list={list} />}
                  contentContainerStyle={{ ...styles.rows, paddingTop: hidingHeader.height }}
                  data={rows}
                  // Otherwise the cards keep the height that they had in the other columns.
                  key={columns}
                  keyExtractor={row => row._id}
                  keyboardDismissMode="on-drag"
                  keyboardShouldPersistTaps="handled"
                  maintainVisibleContentPosition={{ disabled: keptPlace.isAtTop }}
                  numColumns={columns}
                  onEndReached={() => void list.loadNextPage()}
                  onEndReachedThreshold={0.7}
                  onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
                    // A browser says 0 for a list that has just been covered.
                    if (layoutMeasurement.height === 0) return;
                    keptPlace.followScroll(contentOffset.y);
                    hidingHeader.followScroll(contentOffset.y);
                  }}
                  progressViewOffset={hidingHeader.height}
                  ref={listRef}
                  renderItem={renderCell}
                  showsVerticalScrollIndicator={false}
                  testID={testID}
                  {...(isPulledToRefresh && pullToRefresh)}
                />
              </WhileInView>
            </Activity>
          </LoadingWrapper>
        </View>
      )}
    </View>
  );
}

/**
 * Draws its children only while their screen is in view. In a browser a covered list has no size: it would measure all
 * rows as empty, take in ever more of them, and never end.
 */
const WhileInView = memo(
  function WhileInView({ children }: { isInView: boolean; children: ReactNode }) {
    return children;
  },
  (_before, { isInView }) => !isInView,
);

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  header: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    width: '100%',
    paddingHorizontal: 20,
    backgroundColor: lightColors.background,
  },
  // The last card can be scrolled clear of the chat button.
  rows: { paddingHorizontal: 14, paddingBottom: 90 },
  cell: { flex: 1, paddingHorizontal: 6 },
  noRows: { justifyContent: 'center' },
});
