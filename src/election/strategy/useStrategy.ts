import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { useLoader } from '@/core/loading';
import { confirm } from '@/core/notice';
import { clipToLimit, ELECTION_FIELD_LIMITS } from '@/event/summaries';
import { readForm, writeForm } from '@/eventForm/formFields';
import { useFormField } from '@/eventForm/useForm';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { contextOfForm } from '../copy/aiContext';
import { electionExecutiveContentState } from '../copy/executiveContent';
import { authorOfPledge, isPledgeOfApp, takeOfficialPledges, typePledge, writePledge } from '../copy/ownPledge';
import { pledgeIn } from '../copy/pledgeInForm';
import { type PromoStrategy, runAutoPledgeSourcing, type SourcingPhase } from './autoSourcing';
import type { PromoType } from './estimates';
import type { AbTestCopy } from './recommendations';
import { agreeToStrategy, useIsStrategyAgreed } from './strategyAgreement';

/** After that the candidate may go on with the app's own texts. */
const LONG_WAIT_MS = 4000;

const REPLACE = { yes: '이 안으로 바꾸기', no: '그대로 두기', destructive: true };

const isPledge = ({ text }: AbTestCopy, pledge: string) =>
  clipToLimit(text, ELECTION_FIELD_LIMITS.pledge.full) === pledge;

/** Everything the third step asks of a candidate: worked out for them when it opens, and theirs to change. */
export function useStrategy(params: EventAddRouteParams) {
  const [strategy, setStrategy] = useState<PromoStrategy | null>(null);
  const [phase, setPhase] = useState<SourcingPhase>('nec_connect');
  const isConfirmed = useIsStrategyAgreed();
  const [isExceptProduct] = useFormField('isExceptProduct');
  const { pledge, pledgeNote } = useAtomValue(electionExecutiveContentState);

  const loader = useLoader((found: SourcingPhase | PromoStrategy) => {
    if (typeof found === 'string') return setPhase(found);
    if (readForm().isExceptProduct === '') writeForm({ isExceptProduct: found.recommendedPromoType === 'rally' });
    // A meeting needs no pledge. Whoever has made none is given none: they write one, or choose a text.
    if (!readForm().isExceptProduct) takeOfficialPledges(found.pledges);
    setStrategy(found);
    setPhase('done');
  });
  const follower = useLoader<PromoStrategy>((found) => {
    // A text that was chosen meanwhile stays among those that are offered.
    if (!isPledgeOfApp()) setStrategy(found);
  });
  const stopWaiting = useRef(() => {});
  const workOut = (type: PromoType | null) => {
    follower.forget();
    const endOfPatience = new Promise<Record<string, never>>((end) => {
      stopWaiting.current = () => end({});
    });
    void loader.load(String(type), (early) => runAutoPledgeSourcing(params, type, early, endOfPatience));
  };

  const begin = useEffectEvent(() => {
    const form = readForm();
    const known = pledgeIn(form) || form.productName;
    if (!pledge.summary_content && known) typePledge(known);
    workOut(null);
  });
  useEffect(() => begin(), []);

  const recommended = strategy?.recommendedPromoType ?? 'policy';
  const type: PromoType = isExceptProduct === '' ? recommended : isExceptProduct ? 'rally' : 'policy';
  const isWorking = phase !== 'done';
  const [isLongWait, setIsLongWait] = useState(false);
  useEffect(() => {
    if (!isWorking) return;
    const timer = setTimeout(() => setIsLongWait(true), LONG_WAIT_MS);
    return () => {
      clearTimeout(timer);
      setIsLongWait(false);
    };
  }, [isWorking]);
  return {
    strategy,
    phase,
    isWorking,
    /** Only there when the strategy takes long. */
    stopWaiting: isLongWait ? () => stopWaiting.current() : undefined,
    type,
    pledge,
    isOfRecord: pledgeNote.by === 'record',
    author: authorOfPledge(pledgeNote),
    chosenCopy: strategy?.abTestCopies.find((copy) => isPledge(copy, pledge.full_content)),
    chooseType: (chosen: PromoType) => {
      if (isExceptProduct !== '' && chosen === type) return;
      writeForm({ isExceptProduct: chosen === 'rally' });
      workOut(chosen);
    },
    chooseCopy: async (copy: AbTestCopy) => {
      const written = pledge.full_content;
      const isOwn = !written || isPledgeOfApp() || isPledge(copy, written);
      if (isOwn || (await confirm('공약을 이 안으로 바꿀까요?', '직접 쓴 공약이 지워져요.', REPLACE)))
        writePledge(copy.text);
    },
    /** Lets the proposals tell the pledge that the candidate has written by now. */
    followPledge: () => {
      const { pledges } = contextOfForm(params);
      if (isWorking || isPledgeOfApp() || pledges === strategy?.pledges) return;
      void follower.load(`${type}|${pledges}`, () => runAutoPledgeSourcing(params, type, () => {}));
    },
    /** Whether the candidate has agreed to what stands there now. */
    isConfirmed,
    confirm: () => agreeToStrategy(!isConfirmed),
  };
}

export type Strategy = ReturnType<typeof useStrategy>;
