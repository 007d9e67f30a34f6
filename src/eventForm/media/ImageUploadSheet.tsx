import type { Ref } from 'react';
import type { Picture } from '@/platform/pictures';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import type { EventImageEntry } from '../mediaItem';
import { addToRegistration, roomForPictures } from './addPictures';
import { ImageSourceSheet } from './ImageSourceSheet';

const LABELS = { library: '휴대폰·컴퓨터의 사진 올리기', camera: '지금 사진 찍기' };

/** A picture that the shop's kiosk shows of a menu item. */
export interface MenuPicture {
  name: string;
  uri: string;
  /** Says that it is no photo of the dish; empty for one that is. */
  mark: Partial<EventImageEntry>;
}

interface ImageUploadSheetProps {
  ref: Ref<Pick<BottomSheetHandle, 'present'>>;
  /** Told while picked pictures are still being prepared, also after the sheet was closed. */
  onBusy: (isBusy: boolean) => void;
  menu?: MenuPicture | null;
}

/** Adds pictures to the registration. */
export function ImageUploadSheet({ ref, onBusy, menu }: ImageUploadSheetProps) {
  const offered = menu ? { uri: menu.uri } : null;
  const add = async (pictures: Picture[]) => {
    onBusy(true);
    const unreadable = await addToRegistration(pictures, pictures[0] === offered ? menu?.mark : {});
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
      offered={menu && offered && { label: `「${menu.name}」 메뉴 사진 쓰기`, picture: offered }}
    />
  );
}
