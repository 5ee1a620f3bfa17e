import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';

export const inputStyles = StyleSheet.create({
  input: {
    height: 48,
    borderWidth: 1,
    borderColor: lightColors.grey7,
    borderRadius: 8,
    paddingHorizontal: 16,
    backgroundColor: lightColors.white,
    fontFamily: 'KarvonPRORegular',
  },
  inputDisabled: { opacity: 0.5 },
  error: { color: lightColors.error, borderColor: lightColors.error },
});

/** Styles shared by the fields that have their label above them. */
export const fieldStyles = StyleSheet.create({
  column: { paddingVertical: 10 },
  textBox: { borderRadius: 10 },
  valueBox: { flexDirection: 'row', alignItems: 'center', gap: 8, borderRadius: 10 },
  valueBoxError: { borderColor: lightColors.error },
  errorText: { paddingVertical: 5 },
  /** Style of a text box with room for a few lines */
  lines: { height: 100, paddingTop: 12, textAlignVertical: 'top' },
});

export const floatingInputStyles = StyleSheet.create({
  input: {
    marginVertical: 10,
    backgroundColor: lightColors.background,
    borderRadius: 15,
    fontSize: 14,
    borderColor: lightColors.background3,
  },
});

export const floatingTextStyles = {
  input: (disabled: boolean): ViewStyle => ({
    borderWidth: 1,
    borderColor: disabled ? lightColors.grey8 : lightColors.background3,
    borderRadius: 6,
    padding: 16,
    marginVertical: 10,
    justifyContent: 'center',
    minHeight: 48,
  }),
  floatingText: (disabled: boolean): TextStyle => ({
    position: 'absolute',
    top: -9,
    left: 10,
    paddingHorizontal: 5,
    backgroundColor: lightColors.background,
    color: disabled ? lightColors.grey8 : lightColors.grey2,
    fontSize: 12,
  }),
};
