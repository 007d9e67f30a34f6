/*
 * Chooses what the menu's review shows: progress while reading, the reason when it failed, or the
 * menu itself as soon as there is one. `useMenuReview` supplies the state, and this screen turns
 * each failure into the ways on that make sense for it.
 */
import { useEffect } from 'react';
import { READING_FAILURES } from '@/menu/menuReading';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { IntakeFrame } from '../intake/IntakeFrame';
import { MenuReading, MenuUnread } from './MenuReading';
import { MenuReview } from './MenuReview';
import { useMenuReview } from './useMenuReview';

/** Turns photos of a menu, or what its owner typed, into the kiosk's menu once they have looked it through. */
export default function MenuReviewScreen({ route }: ScreenProps<'EventAdd0_5Analyze'>) {
  const navigation = useNavigation();
  const { imageUris = [], manualMenuText, ...others } = route.params ?? {};
  const { menus, changeMenus, failure, photosRead, assetType, readAgain } = useMenuReview(route.params ?? {});

  // The old photos and typed text are held back from the params, and `replace` leaves no way back
  // to this reading.
  const pickPhotos = () => navigation.replace('EventAdd0_5', others);
  // Navigating has to wait for an effect, as it mustn't happen during render; the progress card
  // stands meanwhile.
  useEffect(() => {
    if (failure === 'nothing') pickPhotos();
  }, [failure]);

  // An empty list counts as a menu here, since `[]` is truthy: that is how `onType` below opens
  // the review with no items.
  if (menus) return <MenuReview route={route} menus={menus} changeMenus={changeMenus} onOtherPhotos={pickPhotos} />;
  const isUnread = failure !== null && failure !== 'nothing';
  const isLost = failure === 'API_CONNECTION_FAILED';
  const hasPhotos = imageUris.length > 0;
  return (
    <IntakeFrame title="AI 키오스크 생성" error="" step={isUnread ? 3 : 2} onCancel={() => navigation.leave()}>
      {isUnread ? (
        <MenuUnread
          {...READING_FAILURES[failure]}
          photo={imageUris[0]}
          assetType={assetType}
          onReadAs={!isLost && hasPhotos ? readAgain : undefined}
          onReadAgain={isLost || hasPhotos ? () => readAgain() : undefined}
          onOtherPhotos={pickPhotos}
          onType={isLost && !hasPhotos ? undefined : () => changeMenus(() => [])}
        />
      ) : (
        <MenuReading done={photosRead} total={imageUris.length} />
      )}
    </IntakeFrame>
  );
}
