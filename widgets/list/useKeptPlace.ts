import { type FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';

/**
 * Keeps the visible rows of a list in view where they would otherwise be lost: when another screen covers the list,
 * because browsers then forget how far it was scrolled; and when the device is turned, because the number of columns
 * changes, which puts other rows at the same height.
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
    /** Scrolls to the top, and keeps this position even while the list is covered. */
    beginAtTop() {
      place.current = { offset: 0, middleRow: 0 };
      setIsAtTop(true);
      listRef.current?.scrollToOffset({ offset: 0, animated: false });
    },
    /**
     * Whether the list is scrolled to its top. A new first row then appears above the others. Further down, the visible
     * rows stay where they are.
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
