import { textOf } from '@/core/values/read';
import { replaceNames } from '@/core/values/replaceNames';
import { votersIn } from '@/event/candidates/raceLabels';
import { pledgesIn, structurePledgeSummary } from '@/event/summaries';
import { regionIn, regionOfAddress } from '@/location/address';
import type { EditableEvent } from '../editor/editableEvent';
import type { ElectionBlock, ElectionText } from './electionBlock';

type Changes = Partial<EditableEvent>;

const changeBlock = ({ election_meta }: EditableEvent, change: Partial<ElectionBlock>): Changes => ({
  election_meta: election_meta && ({ ...election_meta, ...change } as ElectionBlock),
});

/** The candidate's name also stands as that of the event's holder and, until somebody writes better ones, as its texts. */
function renameCandidate(event: EditableEvent, candidateName: string): Changes {
  const { businessName, name, title, election_meta } = event;
  const follow = (text: string) => (text === election_meta?.candidateName ? candidateName : text);
  return {
    ...{ businessName: follow(businessName), name: follow(name), title: follow(title) },
    ...changeBlock(event, { candidateName }),
  };
}

function changeParty(event: EditableEvent, partyName: string): Changes {
  const { host, organizer, election_meta } = event;
  const follow = (text: string) => (text === election_meta?.partyName ? partyName : text);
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

/** One pledge a line, as it is being typed. The summary follows until the candidate writes their own. */
export function changePledges(event: EditableEvent, typed: string): Changes {
  const { copywrite, election_meta: block } = event;
  if (!block) return {};
  const pledges = typed.split('\n');
  const isOwn = block.pledgeSummary !== '' && block.pledgeSummary !== summaryOf(block.pledges);
  const place = block.pledges.indexOf(copywrite);
  return {
    copywrite: pledges[place] ?? copywrite,
    ...changeBlock(event, { pledges, ...(!isOwn && { pledgeSummary: summaryOf(pledges) }) }),
  };
}

const CHANGES: Partial<Record<ElectionText, (event: EditableEvent, text: string) => Changes>> = {
  candidateName: renameCandidate,
  partyName: changeParty,
  region: changeRegion,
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

/** A line of pledges as it stands, and what it promises: the quiz tells "1. 버스" as "버스". As many texts for each line. */
const toldOf = (line: string) => [line, ...Array.from({ length: 5 }, (_, place) => pledgesIn(line)[place] ?? '')];

/** What the quiz may ask about, and offer as an answer. */
const textsOf = ({ title, election_meta }: EditableEvent) => [title, ...(election_meta?.pledges ?? []).flatMap(toldOf)];

/** The quiz goes on asking about the promotion as it stands, until somebody writes another one. */
export function quizAfter(
  saved: EditableEvent,
  former: EditableEvent,
  event: EditableEvent,
): EditableEvent['quiz_json'] {
  const [known, quiz] = [saved.quiz_json, event.quiz_json];
  if (!known || !quiz) return quiz;
  const nameOf = ({ election_meta }: EditableEvent) => election_meta?.candidateName ?? '';
  const ask = (about: EditableEvent) => replaceNames(known.question, [[nameOf(saved), nameOf(about)]]);
  const [first, now] = [textsOf(saved), textsOf(event)];
  // With a line more or less, nobody knows which of them is which, until there are as many as at first.
  const comparable = [textsOf(former), first].filter(({ length }) => length === now.length);
  const follow = (choice: string, place: number) => {
    const told = known.choices[place] ? first.indexOf(known.choices[place]) : -1;
    return comparable.some((texts) => choice === texts[told]) ? (now[told] ?? choice) : choice;
  };
  const question = quiz.question === ask(former) ? ask(event) : quiz.question;
  return { ...quiz, question, choices: quiz.choices.map(follow) };
}
