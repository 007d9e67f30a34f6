import { useEffect, useRef, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { pickPictures } from '@/core/images/pickPictures';
import { ask, confirm, tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { MOST_MENU_PHOTOS } from '@/menu/menuPhotos';
import type { PictureSource } from '@/platform/pictures';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { WayBack } from '../routes';
import { readingFailure, readShopPhotos } from './readShopPhotos';
import { loadSavedImage, saveImageToLocal } from './savedBoardPhoto';

const REFUSED = {
  library: { title: '갤러리 권한 필요', message: '이미지를 선택하기 위해 갤러리 권한이 필요합니다.' },
  camera: { title: '카메라 권한 필요', message: '사진을 찍기 위해 카메라 권한이 필요합니다.' },
};

/** From photos of a menu board to the shop's page. A single photo is kept, and may be read another time. */
export function useBoardPhotos(back: WayBack) {
  const navigation = useNavigation();
  const [saved, setSaved] = useState('');
  const [picked, setPicked] = useState<string[]>([]);
  const [isReading, setIsReading] = useState(false);
  const reading = useRef(0);

  useEffect(() => {
    void loadSavedImage(readAtom(idState)).then((photo) => setSaved((now) => now || photo));
    return () => {
      reading.current += 1;
    };
  }, []);

  const stop = () => {
    reading.current += 1;
    setIsReading(false);
  };

  const analyzeImages = async (uris: readonly string[]) => {
    reading.current += 1;
    const own = reading.current;
    const isStopped = () => reading.current !== own;
    setIsReading(true);
    const page = await readShopPhotos(uris, isStopped).catch(readingFailure);
    if (isStopped()) return;
    setIsReading(false);
    if (typeof page === 'string') return tell('', page);
    if (page.menuItems.length === 0) {
      await tell(t('RM_MINIHOMEPAGECREATE_29BA121E'), t('RM_MINIHOMEPAGECREATE_2B38A0FD'));
    }
    if (navigation.isFocused()) navigation.push('MiniHomepageStandalone', { ...back, previewData: page });
  };

  const take = async (source: PictureSource) => {
    const limit = source === 'library' ? MOST_MENU_PHOTOS : 1;
    const photos = await pickPictures(source, { limit, most: limit, quality: 0.8, refused: REFUSED[source] });
    const [photo] = photos;
    if (!photo) return;
    const uris = photos.map(({ uri }) => uri);
    setPicked(uris);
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
      if (choice > 0) await take(choice === 1 ? 'library' : 'camera');
    },
    /** Reads again what was picked last, else the kept photo. */
    analyzeSavedImage: () => analyzeImages(picked.length > 1 || !saved ? picked : [saved]),
  };
}
