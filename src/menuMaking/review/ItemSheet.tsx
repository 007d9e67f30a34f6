import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { KioskReview } from '@/kiosk/kioskReview';
import { EventAdd0KioskImageCandidatePicker } from '@/menu/pictures/EventAdd0KioskImageCandidatePicker';
import type { PictureSource } from '@/platform/pictures';
import { BottomSheet } from '@/ui/controls/BottomSheet';
import { useOpenedSheet } from '@/ui/controls/useOpenedSheet';
import { EventAdd0KioskMenuEditModal } from './EventAdd0KioskMenuEditModal';
import { EventAdd0KioskPhotoChangeModal } from './EventAdd0KioskPhotoChangeModal';
import { shownName, withChanges, withItem, withoutItem, withoutPhoto } from './reviewedMenu';
import type { useItemPhotos } from './useItemPhotos';
import type { OpenSheet } from './useItemSheets';

interface ItemSheetProps {
  open: OpenSheet;
  item: KioskMenuItem;
  industryKey: string;
  change: (next: (review: KioskReview) => KioskReview) => void;
  photos: ReturnType<typeof useItemPhotos>;
  onFindPhotos: () => void;
  onClosed: () => void;
  /** Reads the whole board anew; absent where the menu comes from no photo. */
  onOtherPhotos?: () => void;
}

/** What an owner does to one item. */
export function ItemSheet({ open, item, industryKey, change, photos, onOtherPhotos, ...sheet }: ItemSheetProps) {
  const { id } = item;
  const takePhoto = (source: PictureSource) => void photos.takePhoto(item, source);
  if (open.is === 'photo' || open.is === 'candidates') {
    return <PhotoSheet {...{ open, item, change, photos, takePhoto }} {...sheet} />;
  }
  const isNew = open.is === 'new';
  const field = isNew ? 'name' : open.field;
  return (
    <EventAdd0KioskMenuEditModal
      item={item}
      industryKey={industryKey}
      isNewItem={isNew}
      changes={isNew ? undefined : open.changes}
      initialMode={field ? 'text' : 'choose'}
      initialField={field}
      enrichment={photos.reading?.itemId === id ? photos.reading : undefined}
      onSave={(changes) =>
        change((now) => (isNew ? withItem(now, { ...item, ...changes }) : withChanges(now, id, changes)))
      }
      onDelete={() => change((now) => withoutItem(now, id))}
      onPickPhoto={takePhoto}
      onRetakeForOcr={onOtherPhotos}
      onClosed={sheet.onClosed}
    />
  );
}

interface PhotoSheetProps extends Omit<ItemSheetProps, 'industryKey' | 'onOtherPhotos'> {
  open: Extract<OpenSheet, { is: 'photo' | 'candidates' }>;
  takePhoto: (source: PictureSource) => void;
}

function PhotoSheet({ open, item, change, photos, takePhoto, onFindPhotos, onClosed }: PhotoSheetProps) {
  const { sheet, closeAnd } = useOpenedSheet();
  const close = () => closeAnd(() => {});
  return (
    <BottomSheet ref={sheet} onDismiss={onClosed}>
      {open.is === 'photo' ? (
        <EventAdd0KioskPhotoChangeModal
          itemName={shownName(item)}
          onPickPhoto={(source) => closeAnd(() => takePhoto(source))}
          onFindImage={onFindPhotos}
          onDefaultImage={item.imageUri ? () => closeAnd(() => change((now) => withoutPhoto(now, item.id))) : undefined}
          onClose={close}
        />
      ) : (
        <EventAdd0KioskImageCandidatePicker
          itemName={item.name}
          candidates={open.candidates ?? []}
          loading={open.candidates === null}
          onSelect={(candidate) => closeAnd(() => photos.choosePhoto(item, candidate))}
          onCamera={() => takePhoto('camera')}
          onClose={close}
        />
      )}
    </BottomSheet>
  );
}
