import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { isGeneratedMenuArtUri } from './bestMenuImage';
import { drawMenuArt } from './menuArt';
import { getCategoryColor } from './menuCategory';
import type { ShownDish } from './shownDish';

interface DishPictureProps {
  dish: ShownDish;
  size: number;
  /** For a frame that is no square. */
  style?: StyleProp<ViewStyle>;
}

/** The picture of a dish; while it can't be loaded, a drawn one, and for what is no dish a tile with its letter. */
export function DishPicture({ dish: { name, picture, category }, size, style }: DishPictureProps) {
  const [broken, setBroken] = useState<string | null>(null);
  const drawing = category.isServiceProduct ? null : drawMenuArt(name, category.category);
  const shown = picture && picture !== broken ? picture : drawing;
  const frame = [styles.frame, { width: size, height: size }, style];
  if (shown) {
    return (
      <View style={frame}>
        <Picture
          source={shown}
          cachePolicy="memory-disk"
          contentFit="cover"
          style={[StyleSheet.absoluteFill, isGeneratedMenuArtUri(shown) && styles.plate]}
          onError={() => setBroken(picture)}
        />
      </View>
    );
  }
  const color = getCategoryColor(category.category);
  return (
    <View aria-hidden style={[frame, { backgroundColor: `${color}22` }]}>
      {category.emoji && (
        <Text allowFontScaling={false} style={{ fontSize: size * 0.34, lineHeight: size * 0.44 }}>
          {category.emoji}
        </Text>
      )}
      <Text
        allowFontScaling={false}
        style={{ fontSize: size * 0.24, lineHeight: size * 0.32, fontWeight: '800', color }}
      >
        {name.charAt(0) || '?'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', borderRadius: 16, overflow: 'hidden' },
  // Only the plate of a drawing: its caption would be too small to read, and the name stands beside it.
  plate: { transform: [{ scale: 1.85 }] },
});
