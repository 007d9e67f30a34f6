import { useEffect } from 'react';
import type { MemberId } from '@/core/records/member';
import { prepareNaturalKoreanSpeech } from '@/core/speech/speak';
import { lazy } from '@/ui/lazy';
import { useStartGuide } from './useStartGuide';

/** Members who know their way about never load the card, and a card that doesn't come leaves Home as it is. */
const GuideCard = lazy(() => import('./GuideCard'), { Frame: () => null });

interface Reward40OnboardingProps {
  accountId: MemberId;
  /** Whether Home is in front. */
  visible?: boolean;
}

/** Walks a new member through the reward market, up to the first event. */
export function Reward40Onboarding({ accountId, visible = true }: Reward40OnboardingProps) {
  const guide = useStartGuide(accountId, visible);
  useEffect(() => {
    if (guide.isOpen) void prepareNaturalKoreanSpeech();
  }, [guide.isOpen]);
  return guide.isOpen ? <GuideCard guide={guide} /> : null;
}
