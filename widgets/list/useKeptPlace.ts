import { type FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';

/**
 * Keeps the same rows in view in two cases. When another screen covers the list, browsers forget how far the list was
 * scrolled. When the device is turned, the number of columns changes, so that other rows would be at the same scroll
 * position.
 */
export function useKeptPlace<Row>(listRef: RefObject<FlashListRef<Row> | null>, columns: number) {
  const place = useRef({ offset: 0, middleRow: 0 });
  const [isCovered, setIsCovered] = useState(false);
  const [isAtTop, setIsAtTop] = useState(true);

  useEffect(() => {
    const { offset, middleRow } = place.current;
    if (offset > 0) {
      void listRef.current?.scrollToIndex({ index: middleRow, animated: false, viewPosition: 0.5 });
    }
  }, [columns, listRef]);

  useLayoutEffect(() => {
    if (!isCovered) listRef.current?.scrollToOffset({ offset: place.current.offset, animated: false });
  }, [isCovered, listRef]);

  return {
    isCovered,
    /** Scrolls to the top. A covered list will be at the top when it is visible again. */
    beginAtTop() {
      place.current = { offset: 0, middleRow: 0 };
      setIsAtTop(true);
      listRef.current?.scrollToOffset({ offset: 0, animated: false });
    },
    /**
     * Whether the list is scrolled to its top. At the top, a new first row pushes the others down. Further down, the
     * visible rows stay in place instead.
     */
    isAtTop,
    followScroll(offset: number) {
      const list = listRef.current;
      if (!list || isCovered) return;
      setIsAtTop(offset <= 0);
      const { startIndex, endIndex } = list.computeVisibleIndices();
      place.current = { offset, middleRow: Math.floor((startIndex + endIndex) / 2) };
    },
    followSize: (width: number) => setIsCovered(width === 0),
  };
}
