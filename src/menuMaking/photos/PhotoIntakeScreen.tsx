/*
 * Runs the photo step in two states: with nothing staged it offers the ways to bring photos, and
 * with photos staged it shows them for a last look before they are read. `usePhotoIntake` owns the
 * staged photos, the picking flag and the error text; the screen draws from them and hands taps
 * back. Once confirmed, the photos move on to the analysis page under a run key, after any former
 * work under that key has been settled.
 */
import { useEffect } from 'react';
import { FloatingFooter } from '@/eventForm/components/FloatingFooter';
import { recordStep } from '@/eventForm/flowContext';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { newReadingKey } from '@/kiosk/kioskReview';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { useAdvertisersOnly } from '../start/useAdvertisersOnly';
import { EventAdd0ImageConfirmPreview } from './EventAdd0ImageConfirmPreview';
import { EventAdd0ProductUploadStep } from './EventAdd0ProductUploadStep';
import { IntakeFrame } from './IntakeFrame';
import { PhotoReview } from './PhotoReview';
import { readingKeyOf, settleFormerWork } from './photoWork';
import { usePhotoIntake } from './usePhotoIntake';

/** Takes photos of what a shop sells and hands them on, once the advertiser has looked at them, to be read. */
export default function PhotoIntakeScreen({ route }: ScreenProps<'EventAdd0_5'>) {
  const navigation = useNavigation<'EventAdd0_5'>();
  // The key is split off here, so that `params` can be spread into the next pages without it.
  const { stagedPhotosKey, ...params } = route.params ?? {};
  // The key goes into the route's own params, where the hook looks for it when the page is opened
  // again after a reload.
  const { staged, isPicking, error, pick, repick } = usePhotoIntake(route.params ?? {}, (key) =>
    navigation.setParams({ stagedPhotosKey: key }),
  );
  useAdvertisersOnly({ holdsWork: true });
  // A phone that has never met the shop would call it by no name above its menu.
  useEffect(() => void loadShopDetails(), []);
  const comesFromKiosk = params.resumeKioskSelection === true || params.source === 'hybrid_kiosk_menu_board';
  useWhileInFront(() => recordStep(route.name));

  const leave = () => navigation.leave();
  // Without `onCancel`, and with no `leftSlot` given, the frame shows no cross while a picker is
  // open.
  const frame = { error, onCancel: isPicking ? undefined : leave };

  // `repick` also leads back here, since it clears the staged photos before the new ones arrive.
  if (!staged) {
    const editAdvertiser = () =>
      navigation.navigate('EventAdd0', { ...params, openAdvertiserEdit: true, forceAdvertiserRegistration: true });
    return (
      <IntakeFrame {...frame} title="키오스크 만들기">
        <EventAdd0ProductUploadStep
          loading={isPicking}
          onPick={pick}
          onEditAdvertiser={comesFromKiosk ? undefined : editAdvertiser}
        />
      </IntakeFrame>
    );
  }

  const { imageUris, sourceType } = staged;
  // Photos under another `sourceType`, even one that a caller made up, get the preview that
  // replaces them instead of adding to them.
  const isMenu = sourceType === 'gallery_multi';
  const read = async () => {
    // The same photos give the same key again and so find their former work; photos added to a
    // kiosk get a new key each time.
    const analysisRunKey = params.addsToKiosk ? newReadingKey() : await readingKeyOf(imageUris);
    // Hashing and the question both take time, so focus is checked last: an owner who has gone
    // elsewhere isn't pulled to the analysis.
    if (!(await settleFormerWork(analysisRunKey)) || !navigation.isFocused()) return;
    const photos = { imageUris: [...imageUris], imageUri: imageUris[0], sourceType };
    // `photos` is spread after `params`, so that the staged URIs win over those the page was
    // opened with.
    navigation.replace('EventAdd0_5Analyze', { ...params, ...photos, analysisRunKey });
  };
  return (
    <IntakeFrame
      {...frame}
      title="사진 확인"
      footer={
        <FloatingFooter
          onBack={leave}
          onNext={read}
          refusal=""
          isNextActive={!isPicking}
          nextText={isPicking ? '분석 준비 중…' : isMenu ? 'AI 분석 시작' : '메뉴 읽기'}
        />
      }
    >
      {isMenu ? (
        <PhotoReview imageUris={imageUris} loading={isPicking} onAdd={() => pick('gallery_multi')} />
      ) : (
        <EventAdd0ImageConfirmPreview
          imageUris={imageUris}
          onPickGallery={() => repick(sourceType === 'promo_image' ? sourceType : 'gallery')}
          onRetakeCamera={() => repick('camera')}
        />
      )}
    </IntakeFrame>
  );
}
