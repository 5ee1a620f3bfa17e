import { createContext, type ReactNode, type RefObject, useContext, useEffect, useMemo, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { viewChanges } from '@/widgets/buttons/DoubleTapGuard';
import { refusals } from './refusedField';

type Page = {
  scroll: RefObject<ScrollView | null>;
  /** An empty view at the top of the scrolled content, from which positions are measured */
  start: RefObject<View | null>;
};

const FieldsPage = createContext<Page | undefined>(undefined);

/** Wraps the content of the scroll view `scroll`, so that the page can scroll to the fields in it. */
export function LeadingScroll({ scroll, children }: Pick<Page, 'scroll'> & { children: ReactNode }) {
  const start = useRef<View>(null);
  const page = useMemo(() => ({ scroll, start }), [scroll]);
  return (
    <FieldsPage value={page}>
      <View collapsable={false} ref={start} style={styles.start} />
      {children}
    </FieldsPage>
  );
}

/**
 * Identifies one of several similar parts of a form, such as the rows of a list, because the fields of all parts have
 * the same names. A validation error (`Fault`) contains this id, so that the page scrolls to the right part.
 */
export const FormPart = createContext<string | number>(0);

/**
 * Distance to leave above the field when the page scrolls to it, because the toast with the error message covers the
 * top of the page.
 */
const AIR = 72;

type Extent = { top: number; height: number };
const extentOf = (view: Pick<View, 'measureInWindow'>) =>
  new Promise<Extent>(take => view.measureInWindow((_x, top, _width, height) => take({ top, height })));

/** Scrolls the page to a field, unless the field is already visible. */
async function leadTo(field: View, { scroll, start }: Page) {
  const frame = scroll.current?.getNativeScrollRef();
  if (!frame || !start.current) return;
  const [place, window, content] = await Promise.all([field, frame, start.current].map(extentOf));
  if (!place || !window || !content) return;
  const isInView = place.top >= window.top + AIR && place.top + place.height <= window.top + window.height;
  if (isInView) return;
  viewChanges.change(); // Scrolling moves another field under the finger: block a second quick tap.
  scroll.current?.scrollTo({ y: Math.max(0, place.top - content.top - AIR) });
}

/** Returns a function that tells whether a view has been scrolled out of sight. */
export function useIsOutOfSight() {
  const page = useContext(FieldsPage);
  return async (view: View | null) => {
    const frame = page?.scroll.current?.getNativeScrollRef();
    if (!view || !frame) return false;
    const [place, window] = await Promise.all([extentOf(view), extentOf(frame)]);
    const isCovered = window.height === 0;
    return !isCovered && (place.top + place.height <= window.top || place.top >= window.top + window.height);
  };
}

/** The name of the field around a component, so that a closed box in the field can open when the field is refused */
export const AnchoredField = createContext('');

/** Wraps a field, so that the page can scroll to the field when it has a validation error. */
export function FieldAnchor({ name, children }: { name: string; children: ReactNode }) {
  const place = useRef<View>(null);
  const page = useContext(FieldsPage);
  const part = useContext(FormPart);
  useEffect(
    () =>
      refusals.subscribe(refusal => {
        if (refusal?.field === name && refusal.part === part && place.current && page) {
          void leadTo(place.current, page);
        }
      }),
    [name, page, part],
  );
  return (
    <View collapsable={false} ref={place}>
      <AnchoredField value={name}>{children}</AnchoredField>
    </View>
  );
}

const styles = StyleSheet.create({ start: { position: 'absolute', top: 0 } });
