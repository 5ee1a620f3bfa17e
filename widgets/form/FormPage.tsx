import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { keyboardOnDrag } from '@/platform/keyboardOnDrag';
import { type FormLists } from './formLists';
import { ListsNotice } from './ListsNotice';
import { ScrollingFields } from './ScrollingFields';

type FormPageProps = { children: ReactNode; lists?: FormLists; testID: string };

/**
 * The scrolling page of a form's fields. The one in use stays above the keyboard. It asks for the form's lists, and says
 * above the fields when one is missing.
 */
export const FormPage = ({ children, lists, testID }: FormPageProps) => (
  <ScrollingFields
    bottomOffset={60}
    bounces={false}
    contentContainerStyle={styles.fields}
    keyboardDismissMode={keyboardOnDrag}
    testID={testID}
    useKeyboardAwareScrollView
  >
    {lists && <ListsNotice of={lists} />}
    {children}
  </ScrollingFields>
);

const styles = StyleSheet.create({ fields: { padding: 16, gap: 8 } });
