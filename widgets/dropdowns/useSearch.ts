import { startTransition, useEffect, useMemo, useRef, useState } from 'react';
import { type OptionItem } from '@/core/values/selection';
import { searchItems } from './selectionRules';

/** Longer than a tap takes. */
const TAP_MS = 500;

/**
 * The items of a drop-down that its search leaves; `searchElsewhere` takes the search over, and the list then changes
 * only by a new `data`. What was searched for may come while a finger is on a row: `onTouch` keeps the rows as they
 * are until the tap is over, since it means the one that was seen.
 */
export function useSearch<Item extends OptionItem>(data: Item[], searchElsewhere?: (text: string) => void) {
  const [searchText, setSearchText] = useState<string>();
  const [touched, setTouched] = useState<Item[]>();
  const isAwaited = useRef(false);

  const isHere = searchText !== undefined && !searchElsewhere;
  const found = useMemo(() => (isHere ? searchItems(data, searchText) : data), [data, isHere, searchText]);
  const shown = touched ?? found;

  useEffect(() => {
    isAwaited.current = false;
  }, [found]);

  useEffect(() => {
    if (!touched) return;
    const timer = setTimeout(() => startTransition(() => setTouched(undefined)), TAP_MS);
    return () => clearTimeout(timer);
  }, [touched]);

  return {
    shown,
    searchText: searchText ?? '',
    onSearchChange(text: string) {
      isAwaited.current = true;
      setSearchText(text);
      searchElsewhere?.(text);
    },
    clear: () => setSearchText(''),
    /** For `onStartShouldSetResponderCapture` of what holds the rows. They get the touch themselves. */
    onTouch() {
      if (isAwaited.current || touched) setTouched([...shown]);
      return false;
    },
  };
}
