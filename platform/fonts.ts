import { loadAsync } from 'expo-font';

export const loadFonts = (fonts: Record<string, number>) => loadAsync(fonts);
