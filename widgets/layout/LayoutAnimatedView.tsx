import { type ComponentProps } from 'react';
import Animated, { FadeInDown, FadeOutUp, LinearTransition } from 'react-native-reanimated';

export const AnimatedView = Animated.View;

/** Animation of a view that appears: it fades in while moving up into its place. */
export const _entering = FadeInDown.springify().damping(14);
export const _exiting = FadeOutUp.springify().damping(14);
/** Animation of a view whose place or size changes: it moves there instead of jumping. */
export const _layout = LinearTransition.springify().damping(14).stiffness(100);

export const LayoutAnimatedView = (props: ComponentProps<typeof AnimatedView>) => (
  <AnimatedView layout={_layout} {...props} />
);
