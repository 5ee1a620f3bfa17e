/// <reference lib="dom.iterable" />
import { loadAsync } from 'expo-font';

export const loadFonts = (fonts: Record<string, number>) => loadAsync(fonts);

/**
 * The library writes each font into a style sheet, that of an icon set when it is first used. A browser may then read
 * the fonts of all sheets anew: for a moment texts would stand in another font and icons be boxes. Fonts that a script
 * has added stay.
 */
function takeFromSheet() {
  const element = document.getElementById('expo-generated-fonts');
  if (!(element instanceof HTMLStyleElement)) return;
  for (const rule of element.sheet?.cssRules ?? []) {
    if (!(rule instanceof CSSFontFaceRule)) continue;
    const family = rule.style.getPropertyValue('font-family').replaceAll('"', '');
    const font = new FontFace(family, rule.style.getPropertyValue('src'), { display: 'block' });
    document.fonts.add(font);
    // The library hears of it, too, and asks again for the next icon: this one would stand in the way.
    font.load().catch(() => document.fonts.delete(font));
  }
  element.remove();
}

new MutationObserver(takeFromSheet).observe(document.head, { childList: true });
