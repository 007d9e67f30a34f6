import { type ReactNode, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { Picture } from '@/ui/controls/Picture';
import { PictureNote } from '@/ui/pictures/PictureNote';

interface EventPictureProps {
  address: string | null;
  /** Says that it is no photo of the offer. */
  note?: string;
  style: StyleProp<ImageStyle>;
  /** Under which the phone keeps the picture, where the address alone doesn't tell a new one from the old. */
  cacheKey?: string;
  onFailure?: (address: string) => void;
  /** Stands for a picture that is missing or can't be had. */
  children?: ReactNode;
}

/** The picture of an event on any card. */
export function EventPicture({ address, note, style, cacheKey, onFailure, children }: EventPictureProps) {
  const [failed, setFailed] = useState<string | null>(null);
  if (!address || address === failed) return children;
  return (
    <>
      <Picture
        source={{ uri: address, cacheKey }}
        cachePolicy="memory-disk"
        contentFit="cover"
        style={style}
        onError={() => {
          setFailed(address);
          onFailure?.(address);
        }}
      />
      <PictureNote isSmall text={note} />
    </>
  );
}
