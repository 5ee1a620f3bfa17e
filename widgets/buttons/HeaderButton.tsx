import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from './Button';

type HeaderButtonProps = Pick<ButtonProps, 'children' | 'onPress' | 'testID'>;

/**
 * A button for a page's header, such as "Save". It is low, because it appears only after the user has changed
 * something: a higher button would enlarge the header and push down the fields.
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
