import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { keyboardOnDrag } from '@/platform/keyboardOnDrag';
import { createTextBoxes, TextBoxes } from '@/widgets/inputs/lastTextBox';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { type FormLists } from './formLists';
import { ListsNotice } from './ListsNotice';
import { PageLists } from './pageLists';

type FormPageProps = { children: ReactNode; lists?: FormLists; testID: string };

/**
 * The scrolling page of a form's fields. It keeps the focused field above the keyboard, loads the form's lists, and
 * shows a notice above the fields when a list is missing.
 */
export function FormPage({ children, lists, testID }: FormPageProps) {
  const [boxes] = useState(createTextBoxes);
  return (
    <ScrollViewWrapper
      bottomOffset={60}
      bounces={false}
      containerStyle={styles.page}
      contentContainerStyle={styles.fields}
      keyboardDismissMode={keyboardOnDrag}
      testID={testID}
      useKeyboardAwareScrollView
    >
      {lists && <ListsNotice of={lists} />}
      <PageLists value={lists}>
        <TextBoxes value={boxes}>{children}</TextBoxes>
      </PageLists>
    </ScrollViewWrapper>
  );
}

const styles = StyleSheet.create({
  // Without this line, a half-visible field above the form's buttons would look broken.
  page: { borderBottomWidth: 1, borderColor: lightColors.grey10 },
  fields: { padding: space.lg, gap: 8 },
});
