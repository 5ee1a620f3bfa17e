import { type ReactNode } from 'react';
import { configureFonts, MD3LightTheme, ThemeProvider } from 'react-native-paper';
import { fontFamilies } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

// Colours and fonts for the library's calendar and clock. The library's own theme marks chosen days and times in
// violet.
const theme = {
  ...MD3LightTheme,
  fonts: configureFonts({ config: { fontFamily: fontFamilies.regular } }),
  colors: {
    ...MD3LightTheme.colors,
    primary: lightColors.primary,
    primaryContainer: lightColors.lightBlue,
    onPrimaryContainer: lightColors.primary,
    tertiaryContainer: lightColors.lightBlue,
    onTertiaryContainer: lightColors.primary,
    surfaceVariant: lightColors.background7,
    elevation: { ...MD3LightTheme.colors.elevation, level3: lightColors.white },
  },
};

/** Gives the library's calendar and clock the app's colours and fonts. */
export function PickerTheme({ children }: { children: ReactNode }) {
  return <ThemeProvider theme={theme}>{children}</ThemeProvider>;
}
