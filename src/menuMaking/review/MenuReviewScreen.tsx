import { useEffect } from 'react';
import { newReadingKey } from '@/kiosk/kioskReview';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { CancelCross } from '@/ui/workflow/CancelCross';
import { IntakeFrame } from '../photos/IntakeFrame';
import { useAdvertisersOnly } from '../start/useAdvertisersOnly';
import { AssetTypeChips } from './AssetTypeChips';
import { leaveMenu } from './leaveMenu';
import { MenuReading } from './MenuReading';
import { MenuReview } from './MenuReview';
import { MenuUnread } from './MenuUnread';
import { BY_HAND } from './menuTask';
import { OwnMenuLoading } from './OwnMenuLoading';
import { getOcrFailureCopy } from './ocrFailure';
import { useMenuReview } from './useMenuReview';

/** Turns photos of a menu, or what its owner typed, into the kiosk's menu once they have looked it through. */
export default function MenuReviewScreen({ route }: ScreenProps<'EventAdd0_5Analyze'>) {
  const navigation = useNavigation();
  const params = route.params ?? {};
  const { imageUris, imageUri, manualMenuText, manualMenuMode, sourceType, analysisRunKey, ...others } = params;
  const { task, state, assetType, isSaved, keep, readAgain } = useMenuReview(params);
  const leave = () => leaveMenu(navigation, params);
  useAdvertisersOnly({ holdsWork: true });

  const isWithoutSource = state.phase === 'nothing';
  useEffect(() => {
    if (isWithoutSource) navigation.replace('EventAdd0_5', others);
  }, [isWithoutSource]);

  if (task && state.phase === 'review') {
    // What was put right lies beneath until the new photos have given a menu; the shop's own is kept anyway.
    const isKept = task.source.kind === 'kiosk' || task.source.kind === 'signup';
    const pickPhotos = () =>
      isKept
        ? navigation.replace('EventAdd0_5', { ...others, addsToKiosk: true })
        : navigation.push('EventAdd0_5', others);
    const { menu, review, merchant, photos } = state;
    return (
      <MenuReview
        {...{ task, params, menu, review, merchant, photos, isSaved, keep }}
        onLeave={leave}
        onOtherPhotos={pickPhotos}
      />
    );
  }
  const isOwn = task?.source.kind === 'kiosk';
  const photos = task?.source.kind === 'photos' ? task.source.imageUris : [];
  // Who types the menu may still come back to its photos.
  const typeInstead = () => {
    const key = task?.runKey;
    const kept = task?.source.kind === 'photos' && { imageUris: photos, sourceType: task.source.sourceType };
    navigation.push('EventAdd0Complete', { ...others, ...kept, analysisRunKey: key, stagedPhotosKey: key });
  };
  const frame =
    task && task.purpose !== 'event'
      ? { leftSlot: <CancelCross label="닫기" onPress={leave} /> }
      : { onCancel: state.phase === 'error' ? leave : undefined };

  if (isOwn) {
    return (
      <IntakeFrame title="우리 가게 주문판" step={null} {...frame}>
        <OwnMenuLoading isLost={state.phase === 'error'} onRetry={() => readAgain()} />
      </IntakeFrame>
    );
  }
  return (
    <IntakeFrame title="AI 키오스크 생성" step={state.phase === 'error' ? 3 : 2} {...frame}>
      {photos.length > 0 && (
        <AssetTypeChips assetType={assetType} isReading={state.phase !== 'error'} onReadAs={readAgain} />
      )}
      {state.phase === 'error' ? (
        <MenuUnread
          {...getOcrFailureCopy(state.code, photos.length > 0)}
          photos={photos}
          onReadAgain={photos.length > 0 ? () => readAgain() : undefined}
          onAddByHand={() =>
            navigation.push('EventAdd0_5Analyze', { ...others, sourceType: BY_HAND, analysisRunKey: newReadingKey() })
          }
          onOtherPhotos={() => navigation.replace('EventAdd0_5', others)}
          onType={task?.purpose === 'event' ? typeInstead : undefined}
          onStopEvent={task?.purpose === 'event' ? leave : undefined}
        />
      ) : (
        <MenuReading read={state.phase === 'scanning' ? state.read : 0} total={photos.length} />
      )}
    </IntakeFrame>
  );
}
