import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from './Button';

type HeaderButtonProps = Pick<ButtonProps, 'children' | 'onPress' | 'testID'>;

/**
 * A low button for a page's header, such as "Save". It appears when the user changes something on the page. A higher
 * button would then push down the fields.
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
