import { useNavigationContainerRef, usePathname } from 'expo-router';
import { type PropsWithChildren, useEffect } from 'react';
import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { setPathInView } from '@/platform/backKey';
import { viewChanges, noteTap, DoubleTapGuard } from '@/widgets/buttons/DoubleTapGuard';
import { globalStyles } from '@/widgets/theme/globalStyles';

/** The pages with their sheets. The second of two quick taps presses nothing on the one that the first has opened. */
export function AppWindow({ children }: PropsWithChildren) {
  const navigation = useNavigationContainerRef();
  useEffect(() => navigation.addListener('state', () => viewChanges.change()), [navigation]);
  const path = usePathname();
  useEffect(() => setPathInView(path), [path]);
  const count = usePart(viewChanges, state => state);
  return (
    <View onStartShouldSetResponderCapture={noteTap} style={globalStyles.fill}>
      {children}
      <DoubleTapGuard key={count} />
    </View>
  );
}
