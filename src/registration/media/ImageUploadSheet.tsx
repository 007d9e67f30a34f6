/*
 * Binds the general picture source sheet to the registration: its labels, the room left for
 * pictures, and where the picked ones go. The parent opens it through the ref.
 */
import type { Ref } from 'react';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { addToRegistration, roomForPictures } from './addPictures';
import { ImageSourceSheet } from './ImageSourceSheet';

const LABELS = { library: '휴대폰·컴퓨터의 사진 올리기', camera: '지금 사진 찍기' };

/** Adds pictures to the registration. */
export function ImageUploadSheet({ ref }: { ref: Ref<Pick<BottomSheetHandle, 'present'>> }) {
  return (
    <ImageSourceSheet
      ref={ref}
      title="사진을 어디에서 가져올까요?"
      labels={LABELS}
      room={roomForPictures}
      onPick={addToRegistration}
    />
  );
}
