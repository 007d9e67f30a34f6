import { useEffect, useEffectEvent, useState } from 'react';
import { useLoader } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { isMissing } from '@/core/values/read';
import type { ElectionAiContext } from '@/core/wire/rest/elections';
import { readForm, writeForm } from '@/registration/form/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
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

export function chooseSlogan({ text }: ElectionSloganCandidate): void {
  writeForm({ title: titleOfSlogan(text) });
  markElectionAiFields('slogan');
}

/** A title that says no more than the name becomes a slogan. False where the title says more. */
export function improveTitle(params: EventAddRouteParams): boolean {
  const context = contextOfForm(params);
  if (!isBareCandidateTitle(context.titleHint, context)) return false;
  chooseSlogan(getAIPrimarySuggestion(context));
  return true;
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
  const [slogans, setSlogans] = useState<ElectionSloganCandidate[]>(() =>
    buildSmartVictorySlogans(contextOfForm(params)),
  );
  const [isAsking, setIsAsking] = useState(false);
  const loader = useLoader((written: ElectionSloganCandidate[]) => {
    // What is the title already stays in sight.
    const chosen = slogans.filter(({ text }) => titleOfSlogan(text) === readForm().title);
    setSlogans([...chosen, ...written.filter(({ text }) => text !== chosen[0]?.text)].slice(0, 3));
    setIsAsking(false);
  });
  const ask = () => {
    setIsAsking(true);
    void loader.load('slogans', () => writeSlogans(contextOfForm(params)));
  };
  const begin = useEffectEvent(() => {
    if (isMissing(readForm().title)) chooseSlogan(getAIPrimarySuggestion(contextOfForm(params)));
    else improveTitle(params);
    ask();
  });
  useEffect(() => begin(), []);
  return { slogans, isAsking, ask };
}
