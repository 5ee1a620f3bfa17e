import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from './Button';

type HeaderButtonProps = Pick<ButtonProps, 'children' | 'onPress' | 'testID'>;

/** In a page's header. It comes with the first change, and must not push down what is being changed. */
export const HeaderButton = (button: HeaderButtonProps) => (
  <Button
    {...button}
    buttonColorVariant="primaryRed"
    buttonRounded="sm"
    labelProps={{ variant: 'h5' }}
    style={styles.low}
  />
);

const styles = StyleSheet.create({ low: { marginVertical: -6, paddingVertical: 6 } });
