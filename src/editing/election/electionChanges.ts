import { textOf } from '@/core/values/read';
import { replaceNames } from '@/core/values/replaceNames';
import { holderOf } from '@/event/candidates/partyBrand';
import { followPledgesIn, successorsOf, withdrawnPledgeIn } from '@/event/candidates/pledgesInTexts';
import { votersIn } from '@/event/candidates/raceLabels';
import { pledgesIn, structurePledgeSummary } from '@/event/summaries';
import { regionIn, regionOfAddress } from '@/location/address';
import type { EditableEvent } from '../editor/editableEvent';
import type { ElectionBlock, ElectionText, QuizBlock } from './electionBlock';

type Changes = Partial<EditableEvent>;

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

const summaryOf = (pledges: string[]) =>
  structurePledgeSummary(pledges.map(textOf).filter(Boolean).join('\n')).summary_content;

/** The summary also travels as the product, which lists show. */
const changeSummary = (event: EditableEvent, pledgeSummary: string): Changes => ({
  productName: event.productName === event.election_meta?.pledgeSummary ? pledgeSummary : event.productName,
  ...changeBlock(event, { pledgeSummary }),
});

/** One pledge a line, as it is being typed. The summary follows until the candidate writes their own. */
export function changePledges(event: EditableEvent, typed: string): Changes {
  const { copywrite, election_meta: block } = event;
  if (!block) return {};
  const pledges = typed.split('\n');
  // Without a pledge it sums up what the candidate says instead.
  const summedUp = block.pledges.length > 0 ? block.pledges : [textOf(block.pledgeFull)];
  const isOwn = block.pledgeSummary !== '' && block.pledgeSummary !== summaryOf(summedUp);
  const place = block.pledges.indexOf(copywrite);
  const summed = { ...event, ...(!isOwn && changeSummary(event, summaryOf(pledges))) };
  return {
    copywrite: pledges[place] ?? copywrite,
    productName: summed.productName,
    ...changeBlock(summed, { pledges }),
  };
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

const pledgesOf = ({ election_meta }: EditableEvent) => (election_meta?.pledges ?? []).flatMap(pledgesIn);

/** A text that the service wrote of the saved promotion, as it would write it of this one. */
function retell(text: string, saved: EditableEvent, event: EditableEvent): string {
  const [former = [], now = []] = [saved, event].map(({ election_meta: block }) => [
    block?.candidateName ?? '',
    // Some parties are called by an everyday word, which means them only in brackets.
    `(${block?.partyName})`,
    [block?.sdName, block?.sggName].filter(Boolean).join(' '),
    block?.region ?? '',
  ]);
  const names = former.map((name, place): [string, string] => [name, now[place] ?? '']);
  return replaceNames(followPledgesIn(text, pledgesOf(saved), pledgesOf(event)), names) || text;
}

/** What the service wrote follows who the candidate is and what they promise, until somebody writes another text. */
export function writtenTextsAfter(saved: EditableEvent, former: EditableEvent, event: EditableEvent): Changes {
  const [known, block] = [saved.election_meta, event.election_meta];
  if (!known || !block) return {};
  const follow = (text: string, written: unknown, present: string) =>
    text !== '' && text === written && present === retell(text, saved, former) ? retell(text, saved, event) : null;
  const introduce = follow(saved.introduce, known.writtenIntroduction, event.introduce);
  const profileText = follow(known.profileText, known.writtenProfile, block.profileText);
  return {
    ...(introduce !== null && { introduce }),
    ...changeBlock(event, {
      ...(introduce !== null && { writtenIntroduction: introduce }),
      ...(profileText !== null && { profileText, writtenProfile: profileText }),
    }),
  };
}

/** The first text that still tells voters of a withdrawn pledge, and that pledge. */
export function findWithdrawnPledge(saved: EditableEvent, event: EditableEvent) {
  for (const field of ['title', 'introduce'] as const) {
    const pledge = withdrawnPledgeIn(event[field], pledgesOf(saved), pledgesOf(event));
    if (pledge) return { field, pledge };
  }
  return null;
}

/** The saved quiz as it would ask about the promotion by now: the right answer is a pledge that still holds. */
function quizAbout(event: EditableEvent, saved: EditableEvent, { question, choices, correctIndex }: QuizBlock) {
  const linesOf = ({ election_meta }: EditableEvent) => election_meta?.pledges ?? [];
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
  if (right === event.title || !withdrawnPledgeIn(right, former, now)) return asked;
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
