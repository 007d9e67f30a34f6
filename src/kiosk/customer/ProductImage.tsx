import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getCategoryColor, resolveMenuCategory } from '@/menu/pictures/menuCategory';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import type { KioskProduct } from './catalogue';

interface ProductImageProps {
  product: KioskProduct;
  size: number;
}

/** The photo of a product; without one, or while it can't be loaded, a tile in the colour of its kind. */
export function ProductImage({ product: { name, picture }, size }: ProductImageProps) {
  const [broken, setBroken] = useState<string | null>(null);
  const { category, emoji } = resolveMenuCategory(name);
  const color = getCategoryColor(category);
  const frame = { width: size, height: size };
  if (picture && picture !== broken) {
    return (
      <Picture source={picture} contentFit="cover" style={[styles.tile, frame]} onError={() => setBroken(picture)} />
    );
  }
  return (
    <View aria-hidden style={[styles.tile, frame, { backgroundColor: `${color}22` }]}>
      {emoji && (
        <Text allowFontScaling={false} style={{ fontSize: size * 0.34, lineHeight: size * 0.44 }}>
          {emoji}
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
  tile: { alignItems: 'center', justifyContent: 'center', borderRadius: 16, overflow: 'hidden' },
});
