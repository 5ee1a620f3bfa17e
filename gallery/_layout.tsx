import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { useFonts } from 'expo-font';
import { Stack } from 'expo-router';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { growthBookClient } from '@/core/settings/flagClient';
import { setIsInternetAvailable } from '@/core/store/app';
import { store } from '@/core/store/store';
import { updateRemoteTranslations } from '@/i18n/i18n';
import { GestureFrame } from '@/platform/gestures';
import { KeyboardProvider } from '@/platform/keyboard';
import { pressWithSpace } from '@/platform/spaceKey';
import { SharedPickers } from '@/widgets/pickers/SharedPickers';
import { CustomToast } from '@/widgets/states/CustomToast';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';
import { lightColors } from '@/widgets/theme/theme';

// Settings without which some widgets wouldn't be shown. All other settings have their fallback values.
growthBookClient.initSync({
  payload: {
    features: {
      CALENDAR_AND_TIME_PICKER_ENABLE: { defaultValue: true },
      CHAT_BOT: { defaultValue: true },
      CHAT_BOT_URL: { defaultValue: 'https://chat.dealora.example/' },
    },
  },
});
store.dispatch(setIsInternetAvailable(true));
pressWithSpace();

/**
 * The frame around each page of the gallery. It provides what the widgets need, without the app's screens, session or
 * start-up.
 */
export default function GalleryLayout() {
  const [areFontsLoaded] = useFonts({
    KarvonPRORegular: require('@/assets/fonts/KarvonPRORegular.ttf'),
    KarvonPROBold: require('@/assets/fonts/KarvonPROBold.ttf'),
    KarvonPROHeadline: require('@/assets/fonts/KarvonPROHeadline.ttf'),
  });
  const [areTextsLoaded, setTextsLoaded] = useState(false);
  useEffect(() => {
    void updateRemoteTranslations().then(() => setTextsLoaded(true));
  }, []);
  if (!areFontsLoaded || !areTextsLoaded) return null;

  return (
    <Provider store={store}>
      <KeyboardProvider>
        <GestureFrame style={{ flex: 1 }}>
          <SafeAreaProvider>
            <BottomSheetModalProvider>
              <Stack screenOptions={{ contentStyle: { backgroundColor: lightColors.background } }} />
            </BottomSheetModalProvider>
            <SharedPickers />
            <LoadingWrapper />
            <CustomToast />
          </SafeAreaProvider>
        </GestureFrame>
      </KeyboardProvider>
    </Provider>
  );
}
