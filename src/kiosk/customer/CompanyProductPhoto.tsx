import { type ReactNode, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { Picture } from '@/ui/controls/Picture';
import { companyProductPhotoUrl } from './companyProductPhotoUrl';

interface CompanyProductPhotoProps {
  address: string;
  label: string;
  style: StyleProp<ImageStyle>;
  /** What stands there without a photo, or when it can't be loaded. */
  standIn: (isBroken: boolean) => ReactNode;
}

/** A product as its company photographed it, whole. */
export function CompanyProductPhoto({ address, label, style, standIn }: CompanyProductPhotoProps) {
  const [broken, setBroken] = useState('');
  if (!address || address === broken) return standIn(address !== '');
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
