import { isSameData } from '@/core/values/canonicalText';
import { textOf } from '@/core/values/read';
import { replaceNames } from '@/core/values/replaceNames';
import { inSlogans, type NamedCandidate, renameCandidateIn } from '@/event/candidates/namesInTexts';
import { holderOf } from '@/event/candidates/partyBrand';
import { followPledgesIn, successorsOf, withdrawnPledgeIn } from '@/event/candidates/pledgesInTexts';
import { votersIn } from '@/event/candidates/raceLabels';
import type { WrittenTexts } from '@/event/candidates/writtenTexts';
import { pledgesIn, structurePledgeSummary } from '@/event/summaries';
import { fittingTitle } from '@/eventForm/title/compactTitle';
import { regionIn, regionOfAddress } from '@/location/address';
import type { EditableEvent } from '../editor/editableEvent';
import type { ElectionBlock, ElectionText, QuizBlock } from './electionBlock';

type Changes = Partial<EditableEvent>;

const filledLines = (lines: readonly string[]) => lines.map(textOf).filter(Boolean);

const changeBlock = ({ election_meta }: EditableEvent, change: Partial<ElectionBlock>): Changes => ({
  election_meta: election_meta && ({ ...election_meta, ...change } as ElectionBlock),
});

/** The candidate's name also stands as that of the event's holder and, until somebody writes better ones, as its texts. */
function renameCandidate(event: EditableEvent, candidateName: string): Changes {
  const { businessName, name, title, host, organizer, election_meta } = event;
  const follow = (text: string) => (text === election_meta?.candidateName ? candidateName : text);
  return {
    ...{ businessName: follow(businessName), name: follow(name), title: follow(title) },
    ...{ host: follow(host), organizer: follow(organizer) },
    ...changeBlock(event, { candidateName }),
  };
}

function changeParty(event: EditableEvent, partyName: string): Changes {
  const { host, organizer, election_meta } = event;
  const { candidateName = '', partyName: former = '' } = election_meta ?? {};
  const holder = holderOf(partyName, candidateName);
  const follow = (text: string) => (text === holderOf(former, candidateName) ? holder : text);
  return { host: follow(host), organizer: follow(organizer), ...changeBlock(event, { partyName }) };
}

/** Voters are addressed by their region, and find the promotion by its province and district. */
function changeRegion(event: EditableEvent, region: string): Changes {
  const { target, election_meta: block } = event;
  if (!block) return {};
  const [former, place] = [regionIn(block.region), regionIn(region)];
  const follow = (name: 'sdName' | 'sggName') => (block[name] === former[name] ? place[name] : block[name]);
  return {
    target: target === votersIn(block.region) ? votersIn(region) : target,
    ...changeBlock(event, { region, sdName: follow('sdName'), sggName: follow('sggName') }),
  };
}

const summaryOf = (pledges: string[]) => structurePledgeSummary(filledLines(pledges).join('\n')).summary_content;

/** The summary also travels as the product, which lists show. */
const changeSummary = (event: EditableEvent, pledgeSummary: string): Changes => ({
  productName: event.productName === event.election_meta?.pledgeSummary ? pledgeSummary : event.productName,
  ...changeBlock(event, { pledgeSummary }),
});

/** Without a pledge the summary sums up what the candidate says instead. */
const hasOwnSummary = ({ pledgeSummary, pledges, pledgeFull }: ElectionBlock) =>
  pledgeSummary !== '' && pledgeSummary !== summaryOf(pledges.length > 0 ? pledges : [textOf(pledgeFull)]);

/** Changes the pledge, and the summary of it until the candidate writes their own. */
function changePledge(event: EditableEvent, told: string[], change: Partial<ElectionBlock>): Changes {
  const { election_meta: block } = event;
  if (!block) return {};
  const summed = { ...event, ...(!hasOwnSummary(block) && changeSummary(event, summaryOf(told))) };
  return { productName: summed.productName, ...changeBlock(summed, change) };
}

/** One pledge a line, as it is being typed. */
export function changePledges(event: EditableEvent, typed: string): Changes {
  const pledges = typed.split('\n');
  return changePledge(event, pledges, { pledges });
}

const CHANGES: Partial<Record<ElectionText, (event: EditableEvent, text: string) => Changes>> = {
  candidateName: renameCandidate,
  partyName: changeParty,
  region: changeRegion,
  pledgeSummary: changeSummary,
};

export const changeElectionText = (event: EditableEvent, field: ElectionText, text: string): Changes =>
  CHANGES[field]?.(event, text) ?? changeBlock(event, { [field]: text });

/** Voters find a promotion by the candidate that its election block names: it has to follow the one who holds it. */
export const renameHolder = (event: EditableEvent, businessName: string): Changes =>
  event.businessName && event.election_meta?.candidateName === event.businessName
    ? renameCandidate(event, businessName)
    : { businessName };

/** A candidate's race goes with their office, unless they stand somewhere else. */
export function moveHolder(event: EditableEvent, adress: string): Changes {
  const isOfOffice = event.election_meta?.region === regionOfAddress(event.adress);
  if (adress === event.adress || !event.election_meta || !isOfOffice) return { adress };
  const moved = changeRegion(event, regionOfAddress(adress));
  return { adress, ...moved, ...changeBlock({ ...event, ...moved }, { necAddr: adress }) };
}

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
  fittingTitle(renameCandidateIn(title, inSlogans(whoIn(saved)), inSlogans(whoIn(event))));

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

/** The service's own texts, each with the note by which it is known. */
const WRITTEN = [
  ['title', 'writtenTitle', retitle],
  ['copywrite', 'writtenCopywrite', rename],
  ['introduce', 'writtenIntroduction', retell],
  ['profileText', 'writtenProfile', rename],
] as const satisfies [string, keyof WrittenTexts, Telling][];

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
  const now = { ...event, ...followInPledge(saved, former, event) };
  const follow = (text: string, present: string, tell: Telling) =>
    text !== '' && present === tell(text, saved, former) ? tell(text, saved, now) : null;

  const textsOf = ({ title, copywrite, introduce, election_meta }: EditableEvent) => ({
    ...{ title, copywrite, introduce, profileText: election_meta?.profileText ?? '' },
  });
  const [texts, present] = [textsOf(saved), textsOf(event)];
  const notes: WrittenTexts = {};
  for (const [field, note, tell] of WRITTEN) {
    const text = texts[field] === known[note] ? follow(texts[field], present[field], tell) : null;
    if (text !== null) present[field] = notes[note] = text;
  }
  const copy = (text: string, told: string) =>
    (linesOf(saved).includes(text) ? follow(text, told, replacePledge) : null) ?? told;
  const { profileText, ...own } = present;
  return {
    ...now,
    ...own,
    copywrite: copy(saved.copywrite, own.copywrite),
    benefit: event.benefit.map((line, place) => copy(saved.benefit[place] ?? '', line)),
    ...changeBlock(now, { profileText, ...notes }),
  };
}

/** The texts that still tell voters of a withdrawn pledge, each with that pledge. */
export function findWithdrawnPledges(saved: EditableEvent, event: EditableEvent) {
  const { title, introduce, copywrite, benefit, election_meta: block } = event;
  const texts = { title, introduce, profileText: block?.profileText ?? '', copywrite, benefit: benefit.join('\n') };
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
