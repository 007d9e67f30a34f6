import type { GlyphProps } from './glyph';

/** The page's icons.css knows which letter belongs to a name; it holds only the icons that the app shows. */
export function Glyph({ family, name, size, color }: GlyphProps) {
  return (
    <i
      aria-hidden
      className={family === 'ionicons' ? 'Ionicons' : 'MaterialIcons'}
      data-icon={name}
      style={{
        width: size,
        height: size,
        flexShrink: 0,
        overflow: 'hidden',
        fontSize: size,
        fontStyle: 'normal',
        lineHeight: 1,
        color,
        userSelect: 'none',
      }}
    />
  );
}
