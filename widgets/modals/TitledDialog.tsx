import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { space } from '@/widgets/theme/tokens';
import { DialogButtons } from './DialogButtons';
import { DialogTitle } from './DialogTitle';
import { DialogWindow } from './DialogWindow';

type TitledDialogProps = Omit<ComponentProps<typeof DialogWindow>, 'containerStyle'> &
  ComponentProps<typeof DialogButtons> & { title: string };

/** The usual dialog: a title, what there is to say or to choose, and its buttons, which stay in sight. */
export const TitledDialog = ({ title, back, onward, children, ...window }: TitledDialogProps) => (
  <DialogWindow {...window} containerStyle={styles.card}>
    <DialogTitle>{title}</DialogTitle>
    <ScrollViewWrapper contentContainerStyle={styles.content} style={styles.scrolling}>
      {children}
    </ScrollViewWrapper>
    <DialogButtons back={back} onward={onward} />
  </DialogWindow>
);

const styles = StyleSheet.create({
  card: { width: 380, maxHeight: '90%', paddingHorizontal: space.lg },
  scrolling: { flexGrow: 0, flexShrink: 1 },
  content: { gap: space.md, paddingVertical: space.md },
});
