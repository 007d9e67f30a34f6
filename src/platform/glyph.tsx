/*
 * Draws an icon from one of two fonts, chosen by family; the type ties each name to the font that
 * has it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';

/** Material icons, unless `family` says otherwise. */
export type IconChoice =
  | { name: keyof typeof MaterialIcons.glyphMap; family?: undefined }
  | { name: keyof typeof Ionicons.glyphMap; family: 'ionicons' };

export type GlyphProps = IconChoice & { size: number; color: string };

/** One letter of an icon font. */
export function Glyph({ size, color, ...icon }: GlyphProps) {
  // Testing family on the unsplit icon also narrows its name to that font's names.
  return icon.family === 'ionicons' ? (
    <Ionicons name={icon.name} size={size} color={color} />
  ) : (
    <MaterialIcons name={icon.name} size={size} color={color} />
  );
}
