import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from './Button';

type HeaderButtonProps = Pick<ButtonProps, 'children' | 'onPress' | 'testID'>;

/**
 * A low button for a page's header. It appears with the first change, and a higher one would push down the fields that
 * the user is changing.
 */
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
