import { StyleSheet } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';

/** Styles for table cells that screens render themselves. */
export const dataTableStyles = StyleSheet.create({
  cellText: { color: lightColors.typography },
  cellLink: { color: lightColors.linkBlue, textDecorationLine: 'underline' },
  cellActionButton: {
    backgroundColor: lightColors.primaryRed,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cellActionButtonText: { color: lightColors.white },
  tableContainer: { flex: 1 },
});

/** Styles shared by the header and the rows, so that their cells line up. */
export const rowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 8,
    borderBottomWidth: 1,
    borderColor: lightColors.grey10,
    backgroundColor: lightColors.background,
  },
  selectionCell: { width: 40, alignItems: 'center', justifyContent: 'center' },
  serialNumberCell: { width: 50, alignItems: 'center', justifyContent: 'center' },
  cell: { paddingHorizontal: 8, paddingVertical: 10 },
});
