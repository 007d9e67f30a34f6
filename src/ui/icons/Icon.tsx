/*
 * Draws the chosen glyph, at size 24 and in the ink colour where neither is given.
 */
import { Glyph, type IconChoice } from '@/platform/glyph';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export function Icon({
  size = 24,
  color = QUILLORA_TOKENS.colors.ink,
  ...icon
}: IconChoice & { size?: number; color?: string }) {
  return <Glyph {...icon} size={size} color={color} />;
}
