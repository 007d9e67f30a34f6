/*
 * Shows a product's photo when there is an address that has not failed, and otherwise a plain box
 * in the same style with a short text. A load error is remembered by address, so one piece of
 * state switches between the two.
 */
import { useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { companyProductPhotoUrl } from './companyProductPhotoUrl';

interface CompanyProductPhotoProps {
  address: string;
  label: string;
  style: StyleProp<ImageStyle & ViewStyle>;
}

/** A product as its company photographed it, whole. Nothing else stands for one: it may be anything. */
export function CompanyProductPhoto({ address, label, style }: CompanyProductPhotoProps) {
  // Holds the address that failed and not a flag: a new address differs from it and is tried at
  // once, with no reset.
  const [broken, setBroken] = useState('');
  if (address && address !== broken) {
    return (
      <Picture
        accessibilityLabel={label}
        source={companyProductPhotoUrl(address)}
        contentFit="contain"
        style={style}
        onError={() => setBroken(address)}
      />
    );
  }
  return (
    <View style={[style, styles.standIn]}>
      <Text style={styles.text}>{address ? '사진 연결\n확인 필요' : '사진 준비 중'}</Text>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  standIn: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.disabledSurface },
  text: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: colors.secondary },
});
