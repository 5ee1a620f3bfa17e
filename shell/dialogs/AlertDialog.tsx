import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { Text } from '@/widgets/theme/Text';

type AlertDialogProps = Omit<ComponentProps<typeof DialogWindow>, 'containerStyle'> & { title: string };

/** What the app itself has to say or to ask, over whatever screen is open. */
export const AlertDialog = ({ title, children, ...window }: AlertDialogProps) => (
  <DialogWindow {...window} containerStyle={styles.card}>
    <Text role="heading" variant="h3" weight="bold">
      {title}
    </Text>
    {children}
  </DialogWindow>
);

const styles = StyleSheet.create({ card: { gap: 12, width: 340, paddingHorizontal: 20 } });
