import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';
import { CircularButton } from './CircularButton';

type CircularFloatingButtonProps = Omit<ComponentProps<typeof CircularButton>, 'buttonColor'>;

/** The round button that floats over a screen, such as the "+" of a list. `containerStyle` determines its position. */
export const CircularFloatingButton = ({ containerStyle, ...button }: CircularFloatingButtonProps) => (
  <CircularButton
    {...button}
    buttonColor={lightColors.primary}
    containerStyle={[styles.circle, containerStyle]}
  />
);

const styles = StyleSheet.create({ circle: { width: 60, padding: 0, borderRadius: 100 } });
