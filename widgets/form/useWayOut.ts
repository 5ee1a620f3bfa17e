import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { forgetFaults } from './passes';
import { useWhileHere } from './useWhileHere';

/**
 * Like `useWhileHere`, but for a whole form: it also dismisses the form's error message when the user leaves the
 * screen.
 */
export function useWayOut() {
  useFocusEffect(useCallback(() => forgetFaults, []));
  return useWhileHere();
}
