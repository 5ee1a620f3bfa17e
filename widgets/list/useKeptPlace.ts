import { type RefObject, useRef } from 'react';

type Scrollable = { scrollToOffset: (to: { offset: number; animated: boolean }) => void };

/**
 * Browsers forget how far a list was scrolled while another screen covers it: it then has no size, and once it has one
 * again it starts at its top.
 */
export function useKeptPlace(listRef: RefObject<Scrollable | null>) {
  const place = useRef(0);
  const isCovered = useRef(false);
  return {
    followScroll(offset: number) {
      if (!isCovered.current) place.current = offset;
    },
    followSize(width: number) {
      const isBack = isCovered.current && width > 0;
      isCovered.current = width === 0;
      if (isBack) listRef.current?.scrollToOffset({ offset: place.current, animated: false });
    },
  };
}
