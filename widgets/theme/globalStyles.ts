import {
  type ColorValue,
  type DimensionValue,
  type FlexAlignType,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { type EdgeInsets } from 'react-native-safe-area-context';
import { lightColors } from './theme';
import { CHIP_HEIGHT } from './tokens';

const fixed = StyleSheet.create({
  fill: { flex: 1 },
  container: { flex: 1, backgroundColor: lightColors.background },
  whiteBackground: { backgroundColor: lightColors.background },
  grayBackground: { backgroundColor: lightColors.background7 },
  transparentContainer: {
    flex: 1,
    backgroundColor: lightColors.transaparentBackground,
    alignItems: 'center',
    justifyContent: 'center',
  },
  alignJustifyCenter: { alignItems: 'center', justifyContent: 'center' },
  alignCenter: { alignItems: 'center' },
  justifyCenter: { justifyContent: 'center' },
  containerPadding: { paddingHorizontal: 20 },
  flexRow: { flexDirection: 'row' },
  flexWrap: { flexWrap: 'wrap' },
  // Without `minWidth`, a browser never makes the text narrower than its longest word.
  textShrink: { flexShrink: 1, minWidth: 0, flexWrap: 'wrap' },
  flexRowAlignJustifyCenter: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  flexRowAlignCenterJustifyBetween: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  flexRowAlignCenter: { flexDirection: 'row', alignItems: 'center' },
  flexJustifyCenter: { flexDirection: 'row', justifyContent: 'center' },
  justifyBetween: { justifyContent: 'space-between' },
  bookImageContainer: { height: 200, aspectRatio: 0.7, marginBottom: 10 },
  bookImage: {
    width: '100%',
    height: '100%',
    borderRadius: 10,
    borderWidth: 0.5,
    borderColor: lightColors.grey3,
  },
  verticalSpacing: { paddingVertical: 10 },
  horizontalSpacing: { paddingHorizontal: 10 },
  widthFull: { width: '100%' },
  maxContainer: { maxWidth: 600 },
  seperator: { width: '100%', height: 1, backgroundColor: lightColors.grey7 },
  smallGap: { gap: 10 },
  mediumGap: { gap: 14 },
  largeGap: { gap: 20 },
  textLink: { textDecorationLine: 'underline', color: lightColors.linkBlue },
  imageThumbnailContainer: {
    width: 100,
    height: 100,
    borderRadius: 10,
    backgroundColor: lightColors.grey7,
  },
  modalContainer: { borderRadius: 10, height: 'auto', maxHeight: '75%', minWidth: '50%' },
});

type Chip = { backgroundColor?: ColorValue; textColor?: ColorValue };
type Shadow = {
  color?: ColorValue;
  shadowOffset?: { width: number; height: number };
  shadowOpacity?: number;
  shadowRadius?: number;
};

/**
 * Styles that all screens share. Functions for a single size, such as `padding`, return their default size for 0, too.
 */
export const globalStyles = {
  ...fixed,
  bottomSpacing: (size?: number) => ({ paddingBottom: size || 10 }),
  topSpacing: (size?: number) => ({ paddingTop: size || 10 }),
  padding: (size?: number) => ({ padding: size || 20 }),
  paddingBottom: (size?: number) => ({ paddingBottom: size || 20 }),
  paddingTop: (size?: number) => ({ paddingTop: size || 20 }),
  paddingHorizontal: (size?: number) => ({ paddingHorizontal: size || 20 }),
  paddingVertical: (size?: number) => ({ paddingVertical: size || 20 }),
  paddingLeft: (size?: number) => ({ paddingLeft: size || 20 }),
  paddingRight: (size?: number) => ({ paddingRight: size || 20 }),
  customMargin: (size?: number) => ({ margin: size || 10 }),
  marginBottom: (size?: number) => ({ marginBottom: size || 10 }),
  marginTop: (size?: number) => ({ marginTop: size || 10 }),
  marginLeft: (size?: number) => ({ marginLeft: size || 10 }),
  marginRight: (size?: number) => ({ marginRight: size || 10 }),
  marginVerticle: (size?: number) => ({ marginVertical: size || 10 }),
  marginVertical: (size?: number) => ({ marginVertical: size || 5 }),
  customGap: (gap: number) => ({ gap }),
  borderRadius: (radius?: number) => ({ borderRadius: radius || 20 }),
  leftBorderRadius: (radius?: number) => ({
    borderTopLeftRadius: radius || 5,
    borderBottomLeftRadius: radius || 5,
  }),
  rightBorderRadius: (radius?: number) => ({
    borderTopRightRadius: radius || 5,
    borderBottomRightRadius: radius || 5,
  }),
  borderWidth: (width?: number) => ({ borderWidth: width || 1 }),
  customBorderColor: (color?: ColorValue) => ({ borderColor: color || lightColors.grey3 }),
  customBackgroundColor: (backgroundColor: ColorValue) => ({ backgroundColor }),
  conditionBasedTextColor: (isEnabled: boolean, enabledColor: ColorValue, disabledColor: ColorValue) => ({
    color: isEnabled ? enabledColor : disabledColor,
  }),
  conditionBasedBackgroundColor: (
    isEnabled: boolean,
    enabledColor: ColorValue,
    disabledColor: ColorValue,
  ) => ({ backgroundColor: isEnabled ? enabledColor : disabledColor }),
  flexDirection: (direction?: ViewStyle['flexDirection']) => ({ flexDirection: direction || 'column' }),
  customFlex: (flex?: number) => ({ flex: flex || 1 }),
  customMaxwidth: (width?: number) => ({ maxWidth: width || 600 }),
  width: (width?: DimensionValue) => ({ width: width || ('100%' as const) }),
  height: (height?: DimensionValue) => ({ height: height || ('100%' as const) }),
  minHeight: (height?: number) => ({ minHeight: height || 0 }),
  minWidth: (width?: number) => ({ minWidth: width || 0 }),
  alignSelf: (alignSelf?: ViewStyle['alignSelf']) => ({ alignSelf: alignSelf || ('center' as const) }),
  alignItems: (alignItems?: FlexAlignType) => ({ alignItems: alignItems || ('center' as const) }),
  textAlignVertical: (place?: TextStyle['textAlignVertical']) => ({
    textAlignVertical: place || ('center' as const),
  }),
  textAlign: (textAlign: TextStyle['textAlign']) => ({ textAlign }),
  letterSpacing: (letterSpacing: number) => ({ letterSpacing }),
  circleRound: ({
    backgroundColor,
    padding,
    width,
  }: { backgroundColor?: ColorValue; padding?: number; width?: number } = {}) => ({
    backgroundColor: backgroundColor || lightColors.primary,
    borderRadius: 50,
    alignItems: 'center' as const,
    justifyContent: 'center' as const,
    aspectRatio: 1,
    width: width || 20,
    minWidth: 20,
    padding: padding || 2,
  }),
  dot: ({ color = lightColors.primaryRed }: { color?: ColorValue } = {}) => ({
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: color,
  }),
  chipStyle: ({
    backgroundColor = lightColors.lightGreen,
    textColor = lightColors.background12,
  }: Chip = {}) => ({
    color: textColor,
    backgroundColor,
    paddingHorizontal: 10,
    paddingVertical: 3,
    lineHeight: CHIP_HEIGHT - 6,
    borderRadius: 16,
  }),
  shadow: ({
    color = lightColors.black,
    shadowOffset = { width: 0, height: 1 },
    shadowOpacity = 0.22,
    shadowRadius = 5,
  }: Shadow = {}) => ({ shadowColor: color, shadowOffset, shadowOpacity, shadowRadius }),
  defaultSafeAreaInsets: ({ top, bottom }: EdgeInsets) => ({ paddingTop: top, paddingBottom: bottom }),
};
