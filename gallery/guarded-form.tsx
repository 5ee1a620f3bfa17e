/*
 * Shows a screen that asks for confirmation before the user goes back. The hook receives the texts
 * of the question, while the alert is drawn at the end of the screen without properties, so the
 * two have to stay together. A button opens another page on top, to try the guard after returning.
 */
import { type Href, Stack, useRouter } from 'expo-router';
import { View } from 'react-native';
import { Button } from '@/widgets/buttons/Button';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { CustomBackButtonAlert } from '@/widgets/modals/CustomBackButtonAlert';
import { usePreventBackNavigation } from '@/widgets/modals/usePreventBackNavigation';
import { globalStyles } from '@/widgets/theme/globalStyles';

export default function GuardedForm() {
  const router = useRouter();
  // The question doesn't depend on any input: the screen keeps no form state, and the hook is
  // called with the same texts at every render.
  usePreventBackNavigation({
    title: 'Discard Changes',
    message: 'You have unsaved changes. Are you sure to discard them and leave the screen',
    cancelText: 'No',
    confirmText: 'Yes',
  });
  return (
    <View style={globalStyles.container}>
      <Stack.Screen options={{ headerShown: false }} />
      <TopHeaderV2 customTitle="Guarded form" showBackButton showDivider />
      <View style={globalStyles.padding()}>
        <Button onPress={() => router.push('/basics' as Href)}>Look at another page and come back</Button>
      </View>
      <CustomBackButtonAlert />
    </View>
  );
}
