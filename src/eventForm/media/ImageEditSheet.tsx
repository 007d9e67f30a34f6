import type { Ref } from 'react';
import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { addToEvent } from './addPictures';
import { ImageSourceSheet } from './ImageSourceSheet';

const LABELS = { library: '갤러리 업로드', camera: '사진 촬영 후 업로드' };

interface ImageEditSheetProps {
  ref: Ref<Pick<BottomSheetHandle, 'present'>>;
  /** How many pictures the event has now. */
  count: number;
  onAdd: (uri: string) => void;
}

/** Adds pictures to an event that members can see already. */
export function ImageEditSheet({ ref, count, onAdd }: ImageEditSheetProps) {
  return (
    <ImageSourceSheet
      ref={ref}
      title="이미지 업로드"
      labels={LABELS}
      room={() => MAX_UPLOADABLE_IMAGE - count}
      onPick={(pictures) => addToEvent(pictures, onAdd)}
    />
  );
}
