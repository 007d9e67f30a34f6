import { textOf } from '@/core/values/read';
import { replaceNames } from '@/core/values/replaceNames';
import { type CandidateFields, fieldNamesIn, followInFields } from '@/event/candidates/candidateFields';
import { inSlogans, type NamedCandidate, renameCandidateIn } from '@/event/candidates/namesInTexts';
import { followPledgesIn, successorsOf, withdrawnPledgesIn } from '@/event/candidates/pledgesInTexts';
import { replaceWrittenLines, type WrittenTexts } from '@/event/candidates/writtenTexts';
import type { EditableEvent } from '../editor/editableEvent';
import { filledLines, isAnswerWithdrawn, pledgesToldOf, type QuizBlock } from './electionBlock';
import { type Changes, changeBlock, changePledge } from './electionChanges';

const nameOf = ({ election_meta }: EditableEvent) => election_meta?.candidateName ?? '';

const linesOf = ({ election_meta }: EditableEvent) => filledLines(election_meta?.pledges ?? []);
const pledgesOf = ({ election_meta }: EditableEvent) => (election_meta ? pledgesToldOf(election_meta) : []);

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

/** What each saved pledge reads by now, be it renamed or replaced; nothing for one that is gone. */
function pledgesAfter(saved: EditableEvent, event: EditableEvent, listed: typeof linesOf): Map<string, string> {
  const [former, now] = [listed(saved), listed(event)];
  const called = former.map((pledge) => (now.includes(pledge) ? pledge : rename(pledge, saved, event)));
  const successors = new Map(successorsOf(called, now));
  return new Map(
    former.map((pledge, place) => {
      const name = called[place] ?? '';
      return [pledge, now.includes(name) ? name : (successors.get(name) ?? '')];
    }),
  );
}

/** Whether nobody has changed the pledges since then. The service's own follow who the candidate is. */
export function arePledgesAlike(then: EditableEvent, event: EditableEvent): boolean {
  const [former, now] = [linesOf(then), linesOf(event)];
  const isAlike = (pledge: string, place: number) => [pledge, rename(pledge, then, event)].includes(now[place] ?? '');
  return former.length === now.length && former.every(isAlike);
}

/** A pledge that also stands elsewhere. */
const replacePledge: Telling = (pledge, saved, event) => pledgesAfter(saved, event, linesOf).get(pledge) ?? '';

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

/** What names the candidate goes on doing so, until somebody writes something else there. */
function fieldsAfter(saved: EditableEvent, former: EditableEvent, event: EditableEvent): CandidateFields {
  const before = followInFields(saved, whoIn(saved), whoIn(former));
  const fields = followInFields(saved, whoIn(saved), whoIn(event));
  for (const field of fieldNamesIn(fields)) {
    if (!saved[field] || event[field] !== before[field]) fields[field] = event[field];
  }
  return fields;
}

/** A pledge in the service's words names the candidate, too, whatever they have added beside it. */
function followInPledge(saved: EditableEvent, former: EditableEvent, event: EditableEvent): Changes {
  const [known, block] = [saved.election_meta, event.election_meta];
  const written = textOf(known?.writtenPledge);
  const writtenPledge = rename(written, saved, event);
  if (!block || writtenPledge === rename(written, saved, former)) return {};
  const linesFor = (then: EditableEvent) => written.split('\n').map((line) => rename(line, saved, then));
  const follow = (lines: string[], then: EditableEvent) => replaceWrittenLines(lines, linesFor(then), linesFor(event));
  const pledgeFull = follow(textOf(known?.pledgeFull).split('\n'), saved).join('\n');
  return changePledge(event, { pledges: follow(block.pledges, former), pledgeFull, writtenPledge });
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
  const followed = {
    ...now,
    ...others,
    copywrite: followList(saved.copywrite, copywrite),
    benefit: event.benefit.map((line, place) => followList(saved.benefit[place] ?? '', line)),
    ...changeBlock(now, { profileText, ...notes }),
  };
  return { ...followed, ...fieldsAfter(saved, former, followed) };
}

/** The texts that still tell voters of a withdrawn pledge, each with that pledge. */
export function findWithdrawnPledges(saved: EditableEvent, event: EditableEvent) {
  const texts = { ...textsIn(event), benefit: event.benefit.join('\n') };
  return withdrawnPledgesIn(texts, pledgesOf(saved), pledgesOf(event), whoIn(saved));
}

/** The saved quiz as it would ask about the promotion by now: the right answer is a pledge that still holds. */
function quizAbout(event: EditableEvent, saved: EditableEvent, { question, choices, correctIndex }: QuizBlock) {
  // It tells "1. 버스" as "버스", or as it stands.
  const successors = new Map([
    ...pledgesAfter(saved, event, linesOf),
    ...pledgesAfter(saved, event, pledgesOf),
    [saved.title, event.title],
  ]);
  const asked = {
    question: replaceNames(question, [[nameOf(saved), nameOf(event)]]),
    choices: choices.map((choice) => (choice && successors.get(choice)) || choice),
    correctIndex,
  };
  const right = asked.choices[correctIndex] ?? '';
  if (!isAnswerWithdrawn(right, saved, event)) return asked;
  const now = pledgesOf(event);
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
