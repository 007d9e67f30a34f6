/*
 * Takes a merchant from photos of a menu board to a page filled with the menu read from them.
 * `take` picks the photos and hands them to `analyzeImages`, which reads them, asks through
 * `mayReplace` before a kept menu is given up, and then opens the page. Turns from `begin` tie the
 * steps together: a reading whose turn has passed drops its result.
 */
import { useEffect, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { pickPictures } from '@/core/images/pickPictures';
import { ask, confirm, tell } from '@/core/notice';
import { useTurn } from '@/core/turn';
import { messageOf } from '@/core/values/messageOf';
import { MOST_MENU_PHOTOS } from '@/menu/menuPhotos';
import type { PictureSource } from '@/platform/pictures';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { WayBack } from '../routeParams';
import { readingFailure, readShopPhotos, renewedPage } from './readShopPhotos';
import { loadSavedImage, saveImageToLocal } from './savedBoardPhoto';
import { loadShopPage } from './shopPage';

const FAILED = {
  library: { title: '', message: '이미지 선택 중 오류가 발생했습니다.' },
  camera: { title: '', message: '사진 촬영 중 오류가 발생했습니다.' },
};
const REFUSED = {
  library: { title: '갤러리 권한 필요', message: '이미지를 선택하기 위해 갤러리 권한이 필요합니다.' },
  camera: { title: '카메라 권한 필요', message: '사진을 찍기 위해 카메라 권한이 필요합니다.' },
};

/** Whether a menu that was read may take the place of the one that the merchant's page has. */
async function mayReplace(kept: number, read: number): Promise<boolean> {
  const title = t('RM_MINIHOMEPAGECREATE_29BA121E');
  if (read === 0) {
    const isThere = kept > 0 ? '\n지금 판매판은 그대로 있어요.' : '';
    await tell(title, `사진에서 메뉴를 찾지 못했어요.${isThere}\n메뉴와 가격이 잘 보이는 사진으로 다시 시도해 주세요.`);
    // With nothing kept there is no menu to lose, so even an empty reading opens the page. With 4
    // kept menus and 0 read this is false, and the page stays closed.
    return kept === 0;
  }
  const question = `메뉴 ${read}개를 읽었어요. 지금 판매판의 메뉴 ${kept}개를 새 메뉴로 바꿀까요?\n고친 가격과 사진은 사라지고, 매장 정보는 그대로예요.`;
  // Asks only where something would be lost: 0 kept and 12 read passes without a question, 4 kept
  // and 12 read needs a yes.
  return kept === 0 || confirm(title, question, { yes: '새 메뉴로 바꾸기', no: '그대로 두기', destructive: true });
}

/** From photos of a menu board to the shop's page. A single photo is kept, and may be read another time. */
export function useBoardPhotos(back: WayBack) {
  const navigation = useNavigation();
  const [saved, setSaved] = useState('');
  const [picked, setPicked] = useState<string[]>([]);
  const [isReading, setIsReading] = useState(false);
  const begin = useTurn();

  useEffect(() => {
    // Loading may end after the merchant has already saved a new photo, so the loaded one fills
    // only an empty place.
    void loadSavedImage(readAtom(idState)).then((photo) => setSaved((now) => now || photo));
  }, []);

  const stop = () => {
    // Starts a turn that nobody follows, which makes the reading under way unwanted.
    begin();
    setIsReading(false);
  };

  const analyzeImages = async (uris: readonly string[]) => {
    const isWanted = begin();
    setIsReading(true);
    const page = await readShopPhotos(uris, () => !isWanted()).catch(readingFailure);
    // Must come before the flag is cleared: a reading that was overtaken would otherwise end the
    // busy state of the one that replaced it.
    if (!isWanted()) return;
    setIsReading(false);
    // A failure arrives as a text to show, not as a page.
    if (typeof page === 'string') return tell('', page);
    // Loaded after the reading, which can take a while, so that the count in the question fits the
    // page as it is kept now.
    const kept = await loadShopPage(readAtom(idState));
    // The merchant may have left the screen while the question stood open.
    if (!(await mayReplace(kept?.menuItems.length ?? 0, page.menuItems.length)) || !navigation.isFocused()) return;
    navigation.push('MiniHomepageStandalone', { ...back, previewData: renewedPage(kept, page) });
  };

  const take = async (source: PictureSource) => {
    const limit = source === 'library' ? MOST_MENU_PHOTOS : 1;
    const texts = { refused: REFUSED[source], failed: FAILED[source], most: limit };
    const photos = await pickPictures(source, { limit, quality: 0.8, ...texts });
    const [photo] = photos;
    if (!photo) return;
    const uris = photos.map(({ uri }) => uri);
    setPicked(uris);
    // Several photos are read at once without being stored, and `saved` still holds the earlier
    // single photo.
    if (uris.length > 1) return analyzeImages(uris);
    try {
      const kept = await saveImageToLocal(readAtom(idState), photo);
      setSaved(kept);
      const choices = { yes: t('RM_MINIHOMEPAGECREATE_7CD35EDA'), no: t('RM_MINIHOMEPAGECREATE_A26DB980') };
      if (await confirm('', '사진이 저장되었습니다. 인식하시겠습니까?', choices)) await analyzeImages([kept]);
    } catch (error) {
      console.warn('[MiniHomepageCreate]', messageOf(error));
      void tell('', '이미지 저장 중 오류가 발생했습니다.');
    }
  };

  return {
    /** The photo on show: what was picked last, else what was kept. */
    shown: picked[0] ?? saved,
    saved,
    count: picked.length,
    isReading,
    stop,
    pick: async () => {
      const buttons = [
        { text: t('COMMON_CANCEL'), style: 'cancel' as const },
        { text: t('RM_MINIHOMEPAGE_753C3085') },
        { text: t('RM_MINIHOMEPAGE_015D849E') },
      ];
      const choice = await ask(t('RM_EVENTADDRENEWAL_486B693F'), t('RM_MINIHOMEPAGECREATE_7008D3B4'), buttons);
      // The answer is the place of the button in the list: 0 cancels, 1 is the library, 2 the
      // camera.
      if (choice > 0) await take(choice === 1 ? 'library' : 'camera');
    },
    /** Reads again what was picked last, else the kept photo. */
    analyzeSavedImage: () => analyzeImages(picked.length > 1 || !saved ? picked : [saved]),
  };
}
