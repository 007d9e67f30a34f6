import { useEffect, useState } from 'react';
import { loadKioskReview, saveKioskReview } from '@/kiosk/kioskReview';
import { findOwnedKioskMenu } from '@/kiosk/loadOwnedKioskMenu';
import { type ReadingFailure, readMenuPhotos } from '@/menu/menuReading';
import { type MiniHomeMenuItem, readMenuItem } from '@/menu/miniHome';
import type { AssetType } from '@/menu/parseSalesAsset';
import { readTypedMenu } from '@/menu/typedMenu';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { readApprovedMenus } from '../offer/approvedMenus';

/** "nothing": there is neither a photo nor a text to read. */
type Found = MiniHomeMenuItem[] | ReadingFailure | 'nothing';

type ChangeMenus = (menus: MiniHomeMenuItem[]) => MiniHomeMenuItem[];

/** Menus that were looked through before are never read anew: that would undo what their owner put right. */
async function findMenus(
  params: EventAddRouteParams,
  assetType: AssetType,
  onRead: (done: number) => void,
): Promise<Found> {
  const { analysisRunKey = '', manualMenuText = '', imageUris = [] } = params;
  const reviewed = await loadKioskReview(analysisRunKey);
  if (reviewed) return reviewed.map(readMenuItem);
  if (imageUris.length > 0) return readMenuPhotos(imageUris, assetType, onRead);
  if (!manualMenuText) {
    const isAsked = params.returnTo !== undefined;
    if (!isAsked && params.from !== 'kiosk_approved') return 'nothing';
    try {
      const { menus } = readApprovedMenus(await findOwnedKioskMenu());
      return menus.length > 0 || isAsked ? menus : 'nothing';
    } catch {
      // An empty menu in its place would be approved over it.
      return 'API_CONNECTION_FAILED';
    }
  }
  const typed = readTypedMenu(manualMenuText);
  return typed.length > 0 ? typed : 'OCR_RESULT_EMPTY';
}

/** The menu under review, which follows from photos or a text and is kept on the phone as it changes. */
export function useMenuReview(params: EventAddRouteParams) {
  const { analysisRunKey = '' } = params;
  const [found, setFound] = useState<Found | null>(null);
  const [photosRead, setPhotosRead] = useState(0);
  const [attempt, setAttempt] = useState<{ assetType: AssetType }>({ assetType: 'auto' });

  useEffect(() => {
    let isWanted = true;
    setFound(null);
    setPhotosRead(0);
    void findMenus(params, attempt.assetType, (done) => isWanted && setPhotosRead(done)).then(
      (menus) => isWanted && setFound(menus),
    );
    return () => {
      isWanted = false;
    };
  }, [analysisRunKey, attempt]);

  const menus = Array.isArray(found) ? found : null;
  useEffect(() => {
    if (menus && analysisRunKey) saveKioskReview(analysisRunKey, menus).catch(() => {});
  }, [menus, analysisRunKey]);

  return {
    menus,
    changeMenus: (change: ChangeMenus) => setFound((now) => change(Array.isArray(now) ? now : [])),
    /** Null while it is being read, and once there is a menu. */
    failure: Array.isArray(found) ? null : found,
    photosRead,
    assetType: attempt.assetType,
    readAgain: (assetType?: AssetType) => setAttempt({ assetType: assetType ?? attempt.assetType }),
  };
}
