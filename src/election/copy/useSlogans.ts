/*
 * Keeps the slogans on offer for the title step in step with the form. On mount the title is
 * improved or filled from the app's own slogans, then the server is asked unless the stored list
 * still holds. What comes back is merged into the shared draft atom, from which the hook reads the
 * list it returns.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { useLoader } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { isMissing } from '@/core/values/read';
import type { ElectionAiContext } from '@/core/wire/rest/elections';
import { readForm } from '@/eventForm/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { contextOfForm } from './aiContext';
import { generateElectionSlogans } from './electionCopy';
import { electionPromoDraftState } from './promoDraft';
import { buildSmartVictorySlogans, type ElectionSloganCandidate, titleOfSlogan } from './slogans';
import { followInTitle, improveTitle, offerSlogans, slogansNow } from './titleSlogan';

async function writeSlogans(context: ElectionAiContext): Promise<ElectionSloganCandidate[]> {
  try {
    return (await generateElectionSlogans(context)).candidates;
  } catch (error) {
    console.warn('[AGENTIC_SLOGAN_GENERATED][error]', messageOf(error));
    // A failed request still resolves with a list, because the asking state is cleared in the
    // callback that receives one.
    return buildSmartVictorySlogans(context);
  }
}

/** The slogans on offer: the app's own at once, those of the server as soon as they are written. */
export function useSlogans(params: EventAddRouteParams) {
  const { aiSloganCandidates: slogans } = useAtomValue(electionPromoDraftState);
  const [isAsking, setIsAsking] = useState(false);
  const loader = useLoader((written: ElectionSloganCandidate[]) => {
    // The slogan that was taken for the title stays among those on offer.
    const chosen = slogansNow().filter(({ text }) => titleOfSlogan(text) === readForm().title);
    // The chosen slogan goes first and its double is dropped, so with three new ones the third
    // falls off.
    offerSlogans([...chosen, ...written.filter(({ text }) => text !== chosen[0]?.text)].slice(0, 3));
    setIsAsking(false);
  });
  const ask = () => {
    setIsAsking(true);
    void loader.load('slogans', () => writeSlogans(contextOfForm(params)));
  };
  const begin = useEffectEvent(() => {
    improveTitle(params);
    const own = buildSmartVictorySlogans(contextOfForm(params));
    // Slogans with a theme carry the name and region in their text, so after a change of region
    // they no longer match the fresh ones. Those without a theme can't be compared and pass.
    const isStillTrue = ({ text, theme }: ElectionSloganCandidate) =>
      !theme || own.some((slogan) => slogan.text === text);
    // The length is checked too because every() is true of an empty list.
    if (!isMissing(readForm().title) && slogans.length > 0 && slogans.every(isStillTrue)) return;
    followInTitle(own);
    ask();
  });
  useEffect(() => begin(), []);
  return { slogans, isAsking, ask };
}
