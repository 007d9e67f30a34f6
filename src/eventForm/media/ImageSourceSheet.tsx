/*
 * Offers the photo library, the camera and perhaps one picture that is there already, and hands
 * what was taken to `onPick`. Both ways end in `take`, which shows how many pictures are being
 * prepared, closes the sheet once they are in place and then tells of those that couldn't be read.
 * While pictures are being prepared, the rows are disabled.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { pickPictures } from '@/core/images/pickPictures';
import { tell } from '@/core/notice';
import type { PickOptions, Picture, PictureSource } from '@/platform/pictures';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { sheetStyles } from '../styles/sheetStyles';

/**
 * Typed as constants so that each source is a valid key of `labels`.
 */
const ROWS = [
  { source: 'library', icon: 'photo-library' },
  { source: 'camera', icon: 'photo-camera' },
] as const;

interface ImageSourceSheetProps {
  ref: Ref<Pick<BottomSheetHandle, 'present'>>;
  title: string;
  labels: Record<PictureSource, string>;
  /** How many more pictures may be picked. */
  room: () => number;
  /** Resolves when the pictures are in their place, with how many of them couldn't be read. */
  onPick: (pictures: Picture[]) => Promise<number>;
  /** One that is there already. */
  offered?: { label: string; picture: Picture } | null;
}

/** Asks where new pictures come from, and stays until they are ready. */
export function ImageSourceSheet({ ref, title, labels, room, onPick, offered }: ImageSourceSheetProps) {
  const sheet = useRef<BottomSheetHandle>(null);
  const [preparing, setPreparing] = useState(0);
  // The owner can only present the sheet; dismissing stays in here, after the pictures are ready.
  useImperativeHandle(ref, () => ({ present: () => sheet.current?.present() }));

  const pick = async (source: PictureSource) => {
    // Only a camera picture is given a square crop; those from the library get none.
    const crop: PickOptions['crop'] = source === 'camera' ? [1, 1] : undefined;
    // The room is asked for at the press, not at render, so it counts pictures added in the
    // meantime.
    await take(await pickPictures(source, { limit: room(), crop }));
  };
  const take = async (pictures: Picture[]) => {
    // With nothing picked, the sheet stays open for another choice.
    if (pictures.length === 0) return;
    setPreparing(pictures.length);
    // The count goes back to 0 even if `onPick` fails, or the rows would stay disabled. A failure
    // then skips the rest, and the sheet stays open.
    const unreadable = await onPick(pictures).finally(() => setPreparing(0));
    // Dismissed before the message, which is awaited. With 3 pictures of which 1 is unreadable,
    // the sheet closes and the message then speaks of 1.
    sheet.current?.dismiss();
    if (unreadable === 0) return;
    const message = `사진 ${unreadable}장은 올리지 못했어요. 다른 사진으로 다시 시도해 주세요.`;
    await tell('읽을 수 없는 사진이 있어요', message);
  };

  return (
    <BottomSheet ref={sheet}>
      <View style={sheetStyles.content}>
        <Text accessibilityRole="header" style={sheetStyles.title}>
          {title}
        </Text>
        {ROWS.map(({ source, icon }) => (
          <HighlightPressable
            key={source}
            style={sheetStyles.row}
            opacity={0.5}
            disabled={preparing > 0}
            onPress={() => void pick(source)}
          >
            <Icon name={icon} />
            <Text style={sheetStyles.name}>{labels[source]}</Text>
          </HighlightPressable>
        ))}
        {offered && (
          <HighlightPressable
            style={sheetStyles.row}
            opacity={0.5}
            disabled={preparing > 0}
            onPress={() => void take([offered.picture])}
          >
            <Icon name="restaurant-menu" />
            <Text style={sheetStyles.name}>{offered.label}</Text>
          </HighlightPressable>
        )}
        {preparing > 0 && (
          <Text role="status" aria-live="polite" style={sheetStyles.desc}>
            {`사진 ${preparing}장을 준비하고 있어요…`}
          </Text>
        )}
      </View>
    </BottomSheet>
  );
}
