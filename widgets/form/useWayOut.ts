import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { forgetFaults } from './passes';
import { useWhileHere } from './useWhileHere';

/** Ties a form to its screen: what leads away from it runs as in `useWhileHere`, and what it lacked is forgotten then. */
export function useWayOut() {
  useFocusEffect(useCallback(() => forgetFaults, []));
  return useWhileHere();
}
