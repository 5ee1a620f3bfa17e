import { StyleSheet } from 'react-native';

/** The column widths that the head and the rows of the table share */
export const parameterColumns = StyleSheet.create({
  name: { flex: 1 },
  weightage: { width: 76 },
  action: { width: 70 },
});
