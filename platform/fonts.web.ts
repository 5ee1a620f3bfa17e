import { loadAsync } from 'expo-font';

export async function loadFonts(fonts: Record<string, number>) {
  await loadAsync(fonts);
  // The library writes each icon set that is first used into the same style sheet, and the browser then reads all of it
  // anew: for a moment every text would stand in another font. A sheet with another id is left alone.
  document.getElementById('expo-generated-fonts')?.setAttribute('id', 'text-fonts');
}
