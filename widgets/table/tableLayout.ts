import { type ViewStyle } from 'react-native';
import { type ColumnAlign, type DataTableColumn } from './tableTypes';

export function alignToFlex(align?: ColumnAlign): 'flex-start' | 'center' | 'flex-end' {
  if (align === 'center') return 'center';
  return align === 'right' ? 'flex-end' : 'flex-start';
}

export function columnWidth({ width, minWidth = 0, flex = 1 }: DataTableColumn): ViewStyle {
  return width === undefined ? { flexGrow: flex, flexShrink: 0, flexBasis: minWidth } : { width };
}

type Extras = { selectionEnabled: boolean; showSerialNumber: boolean };

export function tableWidth(
  columns: DataTableColumn[],
  { selectionEnabled, showSerialNumber }: Extras,
): number {
  const extras = 32 + (selectionEnabled ? 50 : 0) + (showSerialNumber ? 100 : 0);
  return columns.reduce((sum, { width, minWidth }) => sum + (width ?? minWidth ?? 100), extras);
}
