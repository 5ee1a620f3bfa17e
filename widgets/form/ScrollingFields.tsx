import { type ComponentProps, useMemo, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { FieldsPage } from './FieldPlace';

/** What a form's fields scroll in. It goes to the one for which the form is refused. */
export function ScrollingFields({ children, ...scrolling }: ComponentProps<typeof ScrollViewWrapper>) {
  const [scroll, setScroll] = useState<ScrollView | null>(null);
  const [start, setStart] = useState<View | null>(null);
  const page = useMemo(() => ({ scroll, start }), [scroll, start]);
  return (
    <ScrollViewWrapper {...scrolling} ref={setScroll}>
      <View collapsable={false} ref={setStart} style={styles.start} />
      <FieldsPage value={page}>{children}</FieldsPage>
    </ScrollViewWrapper>
  );
}

const styles = StyleSheet.create({ start: { position: 'absolute', top: 0 } });
