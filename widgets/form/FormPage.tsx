import { type ReactNode, useMemo, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { keyboardOnDrag } from '@/platform/keyboardOnDrag';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { FieldsPage } from './FieldPlace';
import { type FormLists } from './formLists';
import { ListsNotice } from './ListsNotice';

type FormPageProps = { children: ReactNode; lists?: FormLists; testID: string };

/**
 * The scrolling page of a form's fields. The one in use stays above the keyboard. It asks for the form's lists, and says
 * above the fields when one is missing.
 */
export function FormPage({ children, lists, testID }: FormPageProps) {
  const [scroll, setScroll] = useState<ScrollView | null>(null);
  const [start, setStart] = useState<View | null>(null);
  const page = useMemo(() => ({ scroll, start }), [scroll, start]);
  return (
    <ScrollViewWrapper
      bottomOffset={60}
      bounces={false}
      contentContainerStyle={styles.fields}
      keyboardDismissMode={keyboardOnDrag}
      ref={setScroll}
      testID={testID}
      useKeyboardAwareScrollView
    >
      <View collapsable={false} ref={setStart} style={styles.start} />
      {lists && <ListsNotice of={lists} />}
      <FieldsPage value={page}>{children}</FieldsPage>
    </ScrollViewWrapper>
  );
}

const styles = StyleSheet.create({
  fields: { padding: 16, gap: 8 },
  start: { position: 'absolute', top: 0 },
});
