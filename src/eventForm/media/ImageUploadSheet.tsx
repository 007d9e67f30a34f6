import type { Ref } from 'react';
import type { Picture } from '@/platform/pictures';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { addToRegistration, roomForPictures } from './addPictures';
import { ImageSourceSheet } from './ImageSourceSheet';

const LABELS = { library: '휴대폰·컴퓨터의 사진 올리기', camera: '지금 사진 찍기' };

interface ImageUploadSheetProps {
  ref: Ref<Pick<BottomSheetHandle, 'present'>>;
  /** Told while picked pictures are still being prepared, also after the sheet was closed. */
  onBusy: (isBusy: boolean) => void;
}

/** Adds pictures to the registration. */
export function ImageUploadSheet({ ref, onBusy }: ImageUploadSheetProps) {
  const add = async (pictures: Picture[]) => {
    onBusy(true);
    const unreadable = await addToRegistration(pictures);
    onBusy(false);
    return unreadable;
  };
  return (
    <ImageSourceSheet
      ref={ref}
      title="사진을 어디에서 가져올까요?"
      labels={LABELS}
      room={roomForPictures}
      onPick={add}
    />
  );
}
