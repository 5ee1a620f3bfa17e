import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '@/widgets/buttons/Button';
import { space } from '@/widgets/theme/tokens';

type DialogButton = Pick<ButtonProps, 'disabled' | 'isLoading'> & {
  label: string;
  onPress: () => void;
  testID: string;
};

/**
 * The buttons at the bottom of a dialog or form, equally wide: an optional one that goes back, and one that continues.
 */
export const DialogButtons = ({ back, onward }: { back?: DialogButton; onward: DialogButton }) => (
  <View style={styles.row}>
    {back && <FootButton {...back} buttonColorVariant={back.disabled ? 'white-disabled' : 'white'} />}
    <FootButton {...onward} buttonColorVariant="primaryRed" />
  </View>
);

const FootButton = ({ label, ...button }: DialogButton & Pick<ButtonProps, 'buttonColorVariant'>) => (
  <Button {...button} buttonRounded="sm" fill>
    {label}
  </Button>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: space.md, paddingTop: space.md } });
