import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { keyboardOnDrag } from '@/platform/keyboardOnDrag';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';

/** The scrolling page of a form's fields. The one in use stays above the keyboard. */
export const FormPage = ({ children, testID }: { children: ReactNode; testID: string }) => (
  <ScrollViewWrapper
    bottomOffset={60}
    bounces={false}
    contentContainerStyle={styles.fields}
    keyboardDismissMode={keyboardOnDrag}
    testID={testID}
    useKeyboardAwareScrollView
  >
    {children}
  </ScrollViewWrapper>
);

const styles = StyleSheet.create({ fields: { padding: 16, gap: 8 } });
