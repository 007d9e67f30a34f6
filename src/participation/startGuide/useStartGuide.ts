import { useEffect, useRef, useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { OPEN_START_GUIDE } from '@/core/constants/appEvents';
import type { MemberId } from '@/core/records/member';
import { START_GUIDE_SCENES } from './guideScenes';
import { guideEntry, isGuidePutAway, persistGuideHandoff, type Reward40State, transitionReward40 } from './reward40';

const LAST_SCENE = START_GUIDE_SCENES.length - 1;

/** How far the member is in the guide. It offers itself once in the life of a Home, until it is put away for good. */
export function useStartGuide(accountId: MemberId, isHomeInFront: boolean) {
  const [state, setState] = useState<Reward40State>('eligible');
  const [scene, setScene] = useState(0);
  const [isOpen, setIsOpen] = useState(false);
  const [isVoiceOn, setIsVoiceOn] = useState(true);
  const wasOffered = useRef(new Set<string>());
  const key = guideEntry(accountId);

  const open = () => {
    setState('offered');
    setIsOpen(true);
  };

  useEffect(() => {
    if (!isHomeInFront) return;
    let isWanted = true;
    const offer = (isPutAway: boolean) => {
      if (!isWanted || isPutAway || wasOffered.current.has(key)) return;
      wasOffered.current.add(key);
      open();
    };
    isGuidePutAway(key).then(offer, () => {});
    const request = DeviceEventEmitter.addListener(OPEN_START_GUIDE, () => {
      setScene(0);
      open();
    });
    return () => {
      isWanted = false;
      request.remove();
    };
  }, [key, isHomeInFront]);

  return {
    isOpen: isOpen && isHomeInFront,
    scene,
    hasParticipated: state === 'participated',
    isVoiceOn,
    toggleVoice: () => setIsVoiceOn(!isVoiceOn),
    next: () => {
      setState(transitionReward40(state, scene < LAST_SCENE ? 'PLAY' : 'PARTICIPATE'));
      setScene(Math.min(scene + 1, LAST_SCENE));
    },
    dismiss: () => {
      wasOffered.current.add(key);
      setState(transitionReward40(state, 'DISMISS'));
      setIsOpen(false);
      void persistGuideHandoff(key);
    },
  };
}

export type StartGuide = ReturnType<typeof useStartGuide>;
