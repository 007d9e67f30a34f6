/*
 * Runs a three-step onboarding and hands the page its state and actions. The town comes either
 * from the device's position or from an address passed in, and it stays in local state with the
 * interests until the last step sends both through completeOnboarding. Saving, skipping and giving
 * up on a failed save all end in a reset to Load.
 */
import { useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { ask, confirm, tell } from '@/core/notice';
import { withParticle } from '@/core/values/withParticle';
import { reverseGeocodeWithTimeout } from '@/location/geocoding';
import { findMember } from '@/location/position';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnce } from '@/ui/useOnce';
import {
  completeOnboarding,
  endOnboarding,
  type HomeTown,
  MOST_INTERESTS,
  SUGGESTED_INTERESTS,
  toggleInterest,
} from './onboarding';

/**
 * The address is looked up only when a position came back. Otherwise address takes over the falsy
 * position, and the one check in locate catches a missing position and a failed lookup alike.
 */
async function findTown() {
  const found = await findMember('Onboarding');
  return { ...found, address: found.position && (await reverseGeocodeWithTimeout(found.position)) };
}

export function useOnboarding() {
  const navigation = useNavigation();
  const myId = useAtomValue(idState);
  const [step, setStep] = useState(1);
  const [town, setTown] = useState<HomeTown>({ address: '' });
  const [interests, setInterests] = useState(SUGGESTED_INTERESTS);
  const locating = useOnce();
  const saving = useOnce();

  const locate = () =>
    locating.run(async (wait) => {
      const { isAllowed, position, address } = await wait(findTown());
      if (!isAllowed) return tell('위치 권한 필요', '현재 위치를 사용하려면 위치 권한이 필요합니다.');
      if (!position || !address) {
        return tell('위치 오류', '현재 위치를 가져올 수 없습니다.\n주소 검색을 이용해주세요.');
      }
      setTown({ address, position });
    });

  async function skip(): Promise<void> {
    const text = '나중에 설정에서 동네와 관심사를 설정할 수 있습니다.';
    if (!(await confirm('온보딩 건너뛰기', text, { yes: '건너뛰기', no: '계속 설정' }))) return;
    // A rejected call is swallowed, so a member who chose to skip gets to Load all the same.
    await endOnboarding().catch(() => {});
    navigation.reset('Load');
  }

  const save = () =>
    saving.run(async (wait) => {
      const outcome = await wait(completeOnboarding(myId, town, interests));
      if (outcome === 'saved') return navigation.reset('Load');
      const later = '나중에 다시 설정할 수 있습니다.';
      const [title, text] =
        outcome === 'offline'
          ? ['네트워크 오류', `설정 저장 중 오류가 발생했습니다.\n${later}`]
          : ['설정 저장 실패', `설정 저장에 실패했습니다.\n${later}`];
      const choice = await ask(title, text, [{ text: '나중에' }, { text: '다시 시도', style: 'cancel' }]);
      // The answer is the index of the pressed button: 0 is '나중에' and leaves. Any other answer
      // stays on step 3 with town and interests intact, and the next goOn saves again.
      if (choice === 0) navigation.reset('Load');
    });

  return {
    step,
    town,
    interests,
    isLocating: locating.isWaiting,
    isSaving: saving.isWaiting,
    locate,
    skip,
    typeTown(address: string): Promise<void> {
      // The whole town is replaced, so a position that locate found earlier can't be saved beside
      // an address it doesn't belong to.
      setTown({ address });
      return tell('주소 설정', `${withParticle(address, '으로/로')} 설정되었습니다.`);
    },
    toggle(id: string): void {
      // A falsy result means the choice was refused; the interests then stay as they were and the
      // limit is told.
      const next = toggleInterest(interests, id);
      if (next) setInterests(next);
      else void tell('선택 제한', `최대 ${MOST_INTERESTS}개까지 선택 가능합니다.`);
    },
    isStepReady: [true, town.address !== '', interests.length > 0 && !saving.isWaiting][step - 1] === true,
    goBack: () => (step === 1 ? void skip() : setStep(step - 1)),
    goOn: () => (step === 3 ? void save() : setStep(step + 1)),
  };
}
