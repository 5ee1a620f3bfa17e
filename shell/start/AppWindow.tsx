import { useNavigationContainerRef, usePathname } from 'expo-router';
import { type PropsWithChildren, useEffect } from 'react';
import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { setPathInView } from '@/platform/backKey';
import { viewChanges, noteTap, DoubleTapGuard } from '@/widgets/buttons/DoubleTapGuard';
import { globalStyles } from '@/widgets/theme/globalStyles';

/**
 * Shows the pages with their sheets. After a tap has opened a page, a second quick tap presses nothing on that page.
 */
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
