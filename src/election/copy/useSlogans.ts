import { useEffect, useEffectEvent, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { writeAtom } from '@/core/atoms/store';
import { useLoader } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { isMissing } from '@/core/values/read';
import type { ElectionAiContext } from '@/core/wire/rest/elections';
import { readForm, writeForm } from '@/registration/form/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import {
  commitElectionSloganToDraft,
  electionPromoDraftState,
  getElectionPromoDraftContext,
} from '../registration/promoDraft';
import { contextOfForm } from './aiContext';
import { generateElectionSlogans } from './electionCopy';
import { markElectionAiFields } from './markElectionAiFields';
import {
  buildSmartVictorySlogans,
  type ElectionSloganCandidate,
  getAIPrimarySuggestion,
  isBareCandidateTitle,
  titleOfSlogan,
} from './slogans';

const slogansNow = () => getElectionPromoDraftContext().aiSloganCandidates;

const offer = (aiSloganCandidates: ElectionSloganCandidate[]): void =>
  writeAtom(electionPromoDraftState, (known) => ({ ...known, aiSloganCandidates }));

export function chooseSlogan(slogan: ElectionSloganCandidate, offered = slogansNow()): void {
  writeForm({ title: titleOfSlogan(slogan.text) });
  markElectionAiFields('slogan');
  commitElectionSloganToDraft(slogan, offered);
}

/** A title that says no more than the name becomes a slogan. False where the title says more. */
export function improveTitle(params: EventAddRouteParams): boolean {
  const context = contextOfForm(params);
  if (!isBareCandidateTitle(context.titleHint, context)) return false;
  chooseSlogan(getAIPrimarySuggestion(context));
  return true;
}

/** An empty title gets the first slogan, and one of the app's own follows the candidate's name and region. */
function followCandidate(own: ElectionSloganCandidate[]): void {
  const { title } = readForm();
  const { selectedSlogan: chosen } = getElectionPromoDraftContext();
  const isTitle = chosen !== null && titleOfSlogan(chosen.text) === title;
  const proposed = isMissing(title) ? own[0] : isTitle && own.find(({ theme }) => theme === chosen.theme);
  if (proposed) chooseSlogan(proposed, own);
  else offer(own);
}

async function writeSlogans(context: ElectionAiContext): Promise<ElectionSloganCandidate[]> {
  try {
    return (await generateElectionSlogans(context)).candidates;
  } catch (error) {
    console.warn('[AGENTIC_SLOGAN_GENERATED][error]', messageOf(error));
    return buildSmartVictorySlogans(context);
  }
}

/** The slogans on offer: the app's own at once, those of the server as soon as they are written. */
export function useSlogans(params: EventAddRouteParams) {
  const { aiSloganCandidates: slogans } = useAtomValue(electionPromoDraftState);
  const [isAsking, setIsAsking] = useState(false);
  const loader = useLoader((written: ElectionSloganCandidate[]) => {
    // What is the title already stays in sight.
    const chosen = slogansNow().filter(({ text }) => titleOfSlogan(text) === readForm().title);
    offer([...chosen, ...written.filter(({ text }) => text !== chosen[0]?.text)].slice(0, 3));
    setIsAsking(false);
  });
  const ask = () => {
    setIsAsking(true);
    void loader.load('slogans', () => writeSlogans(contextOfForm(params)));
  };
  const begin = useEffectEvent(() => {
    improveTitle(params);
    const own = buildSmartVictorySlogans(contextOfForm(params));
    const isStillTrue = ({ text, theme }: ElectionSloganCandidate) =>
      !theme || own.some((slogan) => slogan.text === text);
    if (!isMissing(readForm().title) && slogans.length > 0 && slogans.every(isStillTrue)) return;
    followCandidate(own);
    ask();
  });
  useEffect(() => begin(), []);
  return { slogans, isAsking, ask };
}
