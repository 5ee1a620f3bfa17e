import { type ReactNode } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pressable } from '@/widgets/theme/Pressable';

export type CardProps = {
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  onCardClick?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** Whether the card is a plain box that ignores taps. */
  useView?: boolean;
  testID?: string;
};

/** The common base of `CardContainer` and `CardList`, which add their own colours and borders. */
export function Card({
  look,
  children,
  containerStyle,
  onCardClick,
  onLayout,
  useView = false,
  testID = 'card-container',
}: CardProps & { look: ViewStyle }) {
  const box = { onLayout, style: [styles.card, look, containerStyle], testID };
  if (useView) return <View {...box}>{children}</View>;
  return (
    <Pressable activeOpacity={0.7} onPress={onCardClick} {...box}>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', marginVertical: 5, padding: 10 },
});
