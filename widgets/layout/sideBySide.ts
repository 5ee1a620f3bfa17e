import { StyleSheet } from 'react-native';

/** Minimum width of a panel. Panels stand side by side only if each can be at least this wide. */
export const narrowestPanel = 380;

/** Panels that stand beside each other where there is room for two, and below each other on a phone. */
export const sideBySide = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  panel: { flexGrow: 1, flexShrink: 1, flexBasis: narrowestPanel },
});
