import { type ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { Divider } from '@/widgets/theme/Divider';
import { space } from '@/widgets/theme/tokens';
import { DialogButtons } from './DialogButtons';
import { DialogTitle } from './DialogTitle';
import { DialogWindow } from './DialogWindow';

type TitledDialogProps = Omit<ComponentProps<typeof DialogWindow>, 'containerStyle'> &
  ComponentProps<typeof DialogButtons> & {
    title: string;
    /** Whether the dialog contains a form: it then takes half of a tablet's screen, with a line above the buttons. */
    isForm?: boolean;
  };

/** The usual dialog: a title, the content and the buttons, which always stay visible. */
export function TitledDialog({
  title,
  isForm = false,
  back,
  onward,
  children,
  ...window
}: TitledDialogProps) {
  const { width } = useWindowDimensions();
  return (
    <DialogWindow
      {...window}
      containerStyle={[styles.card, isForm && { width: Math.max(usualWidth, width / 2) }]}
    >
      <DialogTitle>{title}</DialogTitle>
      <ScrollViewWrapper contentContainerStyle={styles.content} style={styles.scrolling}>
        {children}
      </ScrollViewWrapper>
      {isForm && <Divider style={styles.line} />}
      <DialogButtons back={back} onward={onward} />
    </DialogWindow>
  );
}

const usualWidth = 380;

const styles = StyleSheet.create({
  card: { width: usualWidth, maxHeight: '90%', paddingHorizontal: space.lg },
  scrolling: { flexGrow: 0, flexShrink: 1 },
  content: { gap: space.md, paddingVertical: space.md },
  line: { marginVertical: 0 },
});
