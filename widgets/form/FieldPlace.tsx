import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react';
import { type ScrollView, View } from 'react-native';
import { refusals } from './refusedField';

type Page = {
  scroll: ScrollView | null;
  /** The upper end of what scrolls */
  start: View | null;
};

/** The page that holds the fields, for those that are to be led to. */
export const FieldsPage = createContext<Page | undefined>(undefined);

/** Above the field, so that it doesn't stick to the header. */
const AIR = 24;

type Extent = { top: number; height: number };
const extentOf = (view: Pick<View, 'measureInWindow'>) =>
  new Promise<Extent>(take => view.measureInWindow((_x, top, _width, height) => take({ top, height })));

/** Scrolls the field into view, unless it is there already. */
async function leadTo(field: View, { scroll, start }: Page) {
  const frame = scroll?.getNativeScrollRef();
  if (!frame || !start) return;
  const [place, window, content] = await Promise.all([field, frame, start].map(extentOf));
  if (!place || !window || !content) return;
  const isInView = place.top >= window.top && place.top + place.height <= window.top + window.height;
  if (!isInView) scroll?.scrollTo({ y: Math.max(0, place.top - content.top - AIR) });
}

/** Where a field of a form stands. When the form is refused for it, the page goes there. */
export function FieldPlace({ name, children }: { name: string; children: ReactNode }) {
  const place = useRef<View>(null);
  const page = useContext(FieldsPage);
  useEffect(
    () =>
      refusals.subscribe(refusal => {
        if (refusal?.field === name && place.current && page) void leadTo(place.current, page);
      }),
    [name, page],
  );
  return (
    <View collapsable={false} ref={place}>
      {children}
    </View>
  );
}
