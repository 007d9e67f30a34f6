import { isSameData } from '@/core/values/canonicalText';
import { textOf } from '@/core/values/read';
import { replaceNames } from '@/core/values/replaceNames';
import { inSlogans, type NamedCandidate, renameCandidateIn } from '@/event/candidates/namesInTexts';
import { followPledgesIn, successorsOf, withdrawnPledgeIn } from '@/event/candidates/pledgesInTexts';
import type { WrittenTexts } from '@/event/candidates/writtenTexts';
import { pledgesIn } from '@/event/summaries';
import type { EditableEvent } from '../editor/editableEvent';
import type { QuizBlock } from './electionBlock';
import { type Changes, changeBlock, changePledge, filledLines, hasOwnSummary } from './electionChanges';

const nameOf = ({ election_meta }: EditableEvent) => election_meta?.candidateName ?? '';

/** As they stand in the list, and as texts tell them: "1. 버스" as "버스". */
const linesOf = ({ election_meta }: EditableEvent) => filledLines(election_meta?.pledges ?? []);
const pledgesOf = (event: EditableEvent) => linesOf(event).flatMap(pledgesIn);

/** A text that was written of the saved promotion, as it reads of this one. */
type Telling = (text: string, saved: EditableEvent, event: EditableEvent) => string;

const whoIn = ({ election_meta: block }: EditableEvent): NamedCandidate => ({
  candidateName: block?.candidateName ?? '',
  partyName: block?.partyName ?? '',
  region: block?.region ?? '',
});

const rename: Telling = (text, saved, event) => renameCandidateIn(text, whoIn(saved), whoIn(event));

const retitle: Telling = (title, saved, event) =>
  renameCandidateIn(title, inSlogans(whoIn(saved)), inSlogans(whoIn(event)));

const retell: Telling = (text, saved, event) => {
  const renamed = rename(text, saved, event);
  const former = pledgesOf(saved).map((pledge) => rename(pledge, saved, event));
  return followPledgesIn(renamed, former, pledgesOf(event), whoIn(event)) || renamed;
};

/** A pledge that also stands elsewhere: what has taken its place, or nothing. */
const replacePledge: Telling = (pledge, saved, event) => {
  const [former, now] = [linesOf(saved), linesOf(event)];
  return now.includes(pledge) ? pledge : (new Map(successorsOf(former, now)).get(pledge) ?? '');
};

const textsIn = ({ title, introduce, copywrite, election_meta }: EditableEvent) => ({
  ...{ title, introduce, copywrite, profileText: election_meta?.profileText ?? '' },
});

/** The service's own texts, each with the note by which it is known. */
const WRITTEN = [
  ['title', 'writtenTitle', retitle],
  ['copywrite', 'writtenCopywrite', rename],
  ['introduce', 'writtenIntroduction', retell],
  ['profileText', 'writtenProfile', rename],
] as const satisfies [keyof ReturnType<typeof textsIn>, keyof WrittenTexts, Telling][];

/** The pledge in the service's words names the candidate, too. */
function followInPledge(saved: EditableEvent, former: EditableEvent, event: EditableEvent): Changes {
  const [known, block] = [saved.election_meta, event.election_meta];
  const text = textOf(known?.pledgeFull);
  const linesFor = (told: EditableEvent) => (known?.pledges ?? []).map((line) => rename(line, saved, told));
  if (!text || text !== known?.writtenPledge || !isSameData(block?.pledges, linesFor(former))) return {};
  const pledgeFull = rename(text, saved, event);
  return changePledge(event, [pledgeFull], { pledges: linesFor(event), pledgeFull, writtenPledge: pledgeFull });
}

/** What the service wrote follows who the candidate is and what they promise, until somebody writes another text. */
export function writtenTextsAfter(saved: EditableEvent, former: EditableEvent, event: EditableEvent): Changes {
  const known = saved.election_meta;
  if (!known || !event.election_meta) return {};
  // The other texts tell the pledges.
  const now = { ...event, ...followInPledge(saved, former, event) };
  const isUntouched = (text: string, present: string, tell: Telling) =>
    text !== '' && present === tell(text, saved, former);

  const [written, texts] = [textsIn(saved), textsIn(event)];
  const notes: WrittenTexts = {};
  for (const [field, note, tell] of WRITTEN) {
    const text = written[field];
    if (text === known[note] && isUntouched(text, texts[field], tell)) {
      texts[field] = notes[note] = tell(text, saved, now);
    }
  }
  const pledges = linesOf(saved);
  const followList = (text: string, present: string) =>
    pledges.includes(text) && isUntouched(text, present, replacePledge) ? replacePledge(text, saved, now) : present;
  const { profileText, copywrite, ...others } = texts;
  return {
    ...now,
    ...others,
    copywrite: followList(saved.copywrite, copywrite),
    benefit: event.benefit.map((line, place) => followList(saved.benefit[place] ?? '', line)),
    ...changeBlock(now, { profileText, ...notes }),
  };
}

/** The texts that still tell voters of a withdrawn pledge, each with that pledge. */
export function findWithdrawnPledges(saved: EditableEvent, event: EditableEvent) {
  const texts = { ...textsIn(event), benefit: event.benefit.join('\n') };
  return (Object.keys(texts) as (keyof typeof texts)[]).flatMap((field) => {
    const pledge = withdrawnPledgeIn(texts[field], pledgesOf(saved), pledgesOf(event), whoIn(saved));
    return pledge ? [{ field, pledge }] : [];
  });
}

/** Whether the candidate's own summary was written about other pledges. */
export const isSummaryOutdated = (saved: EditableEvent, event: EditableEvent): boolean =>
  saved.election_meta !== null &&
  hasOwnSummary(saved.election_meta) &&
  saved.election_meta.pledgeSummary === event.election_meta?.pledgeSummary &&
  !isSameData(linesOf(saved), linesOf(event));

/** The saved quiz as it would ask about the promotion by now: the right answer is a pledge that still holds. */
function quizAbout(event: EditableEvent, saved: EditableEvent, { question, choices, correctIndex }: QuizBlock) {
  const [former, now] = [pledgesOf(saved), pledgesOf(event)];
  // It tells "1. 버스" as "버스", or as it stands.
  const successors = new Map([
    ...successorsOf(linesOf(saved), linesOf(event)),
    ...successorsOf(former, now),
    [saved.title, event.title],
  ]);
  const asked = {
    question: replaceNames(question, [[nameOf(saved), nameOf(event)]]),
    choices: choices.map((choice) => (choice && successors.get(choice)) || choice),
    correctIndex,
  };
  const right = asked.choices[correctIndex] ?? '';
  if (right === event.title || !withdrawnPledgeIn(right, former, now, whoIn(saved))) return asked;
  const other = now.find((pledge) => !asked.choices.includes(pledge));
  if (other) return { ...asked, choices: asked.choices.map((choice, at) => (at === correctIndex ? other : choice)) };
  const place = asked.choices.findIndex((choice) => now.includes(choice));
  return { ...asked, correctIndex: place < 0 ? correctIndex : place };
}

/** The quiz goes on asking about the promotion as it stands, until somebody writes another one. */
export function quizAfter(
  saved: EditableEvent,
  former: EditableEvent,
  event: EditableEvent,
): EditableEvent['quiz_json'] {
  const [known, quiz] = [saved.quiz_json, event.quiz_json];
  if (!known || !quiz) return quiz;
  const [before, now] = [quizAbout(former, saved, known), quizAbout(event, saved, known)];
  return {
    ...quiz,
    question: quiz.question === before.question ? now.question : quiz.question,
    choices: quiz.choices.map((choice, place) =>
      choice === before.choices[place] ? (now.choices[place] ?? choice) : choice,
    ),
    correctIndex: quiz.correctIndex === before.correctIndex ? now.correctIndex : quiz.correctIndex,
  };
}
