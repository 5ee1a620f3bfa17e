import { type FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef } from 'react';

/**
 * Keeps the rows in view where the list would lose them. Browsers forget how far it was scrolled while another screen
 * covers it: it then has no size. And when the device is turned, other columns bring other rows to the same height.
 */
export function useKeptPlace<Row>(listRef: RefObject<FlashListRef<Row> | null>, columns: number) {
  const place = useRef({ offset: 0, middleRow: 0 });
  const isCovered = useRef(false);

  useEffect(() => {
    const { offset, middleRow } = place.current;
    if (offset > 0) {
      void listRef.current?.scrollToIndex({ index: middleRow, animated: false, viewPosition: 0.5 });
    }
  }, [columns, listRef]);

  return {
    followScroll(offset: number) {
      const list = listRef.current;
      if (!list || isCovered.current) return;
      const { startIndex, endIndex } = list.computeVisibleIndices();
      place.current = { offset, middleRow: Math.floor((startIndex + endIndex) / 2) };
    },
    followSize(width: number) {
      const isBack = isCovered.current && width > 0;
      isCovered.current = width === 0;
      if (isBack) listRef.current?.scrollToOffset({ offset: place.current.offset, animated: false });
    },
  };
}
