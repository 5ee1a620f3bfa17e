/// <reference lib="dom.iterable" />
import { loadAsync } from 'expo-font';

export const loadFonts = (fonts: Record<string, number>) => loadAsync(fonts);

/**
 * Moves the fonts from the library's style sheet to the document. The library adds each font to the sheet, that of an
 * icon set when it is first used. A browser may then load the fonts of all sheets again, and for a moment show texts in
 * another font and icons as boxes. Fonts that were added by a script stay loaded.
 */
function takeFromSheet() {
  const element = document.getElementById('expo-generated-fonts');
  if (!(element instanceof HTMLStyleElement)) return;
  for (const rule of element.sheet?.cssRules ?? []) {
    if (!(rule instanceof CSSFontFaceRule)) continue;
    const family = rule.style.getPropertyValue('font-family').replaceAll('"', '');
    const font = new FontFace(family, rule.style.getPropertyValue('src'), { display: 'block' });
    document.fonts.add(font);
    // The library also notices the failure, and requests the font again for the next icon, so remove the failed font.
    font.load().catch(() => document.fonts.delete(font));
  }
  element.remove();
}

new MutationObserver(takeFromSheet).observe(document.head, { childList: true });
