import { type Icon } from '@expo/vector-icons/build/createIconSet';
import { type ComponentType } from 'react';

export type GlyphProps = { name: string; size: number; color: string; 'aria-hidden': true };

export type IconSet = { has: (name: string) => boolean; Glyph: ComponentType<GlyphProps> };

export type ExpoIconType =
  | 'AntDesign'
  | 'FeatherIcons'
  | 'FontAwesome'
  | 'FontAwesome5'
  | 'FontAwesome6'
  | 'Ionicons'
  | 'MaterialCommunityIcons'
  | 'MaterialIcons';

export type IconSets = Record<ExpoIconType, IconSet>;

export function iconSet<Name extends string>(Set: Icon<Name, string>): IconSet {
  const has = (name: string): name is Name => name in Set.glyphMap;
  return { has, Glyph: ({ name, ...look }) => has(name) && <Set name={name} {...look} /> };
}

type StyledIcon = ComponentType<GlyphProps> & { getRawGlyphMap: () => object };

/** Adapts an icon set that has several styles, such as FontAwesome 5. The library has no types for these sets. */
export const styledIconSet = (Glyph: StyledIcon): IconSet => ({
  has: name => name in Glyph.getRawGlyphMap(),
  Glyph,
});
