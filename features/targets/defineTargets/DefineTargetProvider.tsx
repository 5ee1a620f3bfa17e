import { useIsFocused } from 'expo-router';
import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { useLoad } from '@/widgets/resource/useResource';
import { createDefineTargets, type TargetSetting } from './createDefineTargets';

const DefineTargetContext = createContext<TargetSetting | undefined>(undefined);

/**
 * Returns the state and the actions of the screen. The object never changes: views subscribe to the values that they
 * show.
 */
export function useDefineTargets() {
  const screen = use(DefineTargetContext);
  if (!screen) throw new Error('Targets are set within their provider');
  return screen;
}

export function DefineTargetProvider({ children }: { children: ReactNode }) {
  const [screen] = useState(createDefineTargets);
  const isFocused = useIsFocused();
  useLoad(screen.savedEnquiry, 'at each visit');
  useEffect(() => (isFocused ? screen.onLeave : undefined), [isFocused, screen]);
  return <DefineTargetContext value={screen}>{children}</DefineTargetContext>;
}
