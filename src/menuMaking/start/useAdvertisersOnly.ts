import { useEffect, useEffectEvent } from 'react';
import { checkAdvertiser } from '@/advertiser/access/advertiserAccess';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import { useNavigation } from '@/ui/navigation/useNavigation';

/**
 * Whether the member is an advertiser. An address, or the member before on this phone, also leads others here: the
 * guide tells them how to become one. With `holdsWork` nobody has to leave a page while the server can't be asked.
 */
export function useAdvertisersOnly({ holdsWork = false } = {}): boolean {
  const navigation = useNavigation();
  const isAdvertiser = useAtomValue(isAdvertiserState) === true;

  const turnAway = useEffectEvent(async (isGone: () => boolean) => {
    const isAnswered = await checkAdvertiser({ timeoutMs: 8000 }, { once: true });
    if (isGone() || !readAtom(tokenState) || readAtom(isAdvertiserState) === true) return;
    if (isAnswered) return navigation.replace('AdvertiserGuide');
    if (holdsWork) return;
    await tell('안내', '등록 상태를 확인하지 못했습니다. 잠시 후 다시 시도해 주세요.');
    navigation.leave();
  });
  useEffect(() => {
    if (isAdvertiser) return;
    let isGone = false;
    void turnAway(() => isGone);
    return () => {
      isGone = true;
    };
  }, [isAdvertiser]);

  return isAdvertiser;
}
