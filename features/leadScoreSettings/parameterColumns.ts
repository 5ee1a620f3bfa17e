import { StyleSheet } from 'react-native';

/** Head and rows of the table stand in the same columns. */
export const parameterColumns = StyleSheet.create({
  name: { flex: 1 },
  weightage: { width: 76 },
  action: { width: 70 },
});
