import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '@/widgets/buttons/Button';
import { space } from '@/widgets/theme/tokens';

/** The row of buttons below a form. Buttons that don't fit into it move to a second row. */
export const FormFooter = ({ children }: { children: ReactNode }) => (
  <View style={styles.footer}>{children}</View>
);

/** A button in this row. With `fill`, it gets a share of the free width. It is never narrower than its label. */
export const FooterButton = ({ fill, ...button }: Omit<ButtonProps, 'buttonProps' | 'style'>) => (
  <Button {...button} buttonProps={{ style: [styles.button, fill && styles.fill] }} style={styles.body} />
);

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    // For a row in which no button has `fill`.
    justifyContent: 'space-between',
    gap: space.md,
    padding: space.lg,
  },
  /** A label that is wider than the whole row takes several lines. */
  button: { maxWidth: '100%' },
  fill: { flexGrow: 1 },
  // The usual padding would leave too little room for three buttons on a narrow phone.
  body: { paddingHorizontal: space.md },
});
