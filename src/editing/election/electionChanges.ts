import { textOf } from '@/core/values/read';
import { structurePledgeSummary } from '@/event/summaries';
import { regionIn, regionOfAddress } from '@/location/address';
import type { EditableEvent } from '../editor/editableEvent';
import { type ElectionBlock, type ElectionText, filledLines } from './electionBlock';

export type Changes = Partial<EditableEvent>;

export const changeBlock = ({ election_meta }: EditableEvent, change: Partial<ElectionBlock>): Changes => ({
  election_meta: election_meta && ({ ...election_meta, ...change } as ElectionBlock),
});

/** Voters find the promotion by its province and district. */
function changeRegion(event: EditableEvent, region: string): Changes {
  const { election_meta: block } = event;
  if (!block) return {};
  const [former, place] = [regionIn(block.region), regionIn(region)];
  const follow = (name: 'sdName' | 'sggName') => (block[name] === former[name] ? place[name] : block[name]);
  return changeBlock(event, { region, sdName: follow('sdName'), sggName: follow('sggName') });
}

/** Without a pledge the summary sums up what the candidate says instead. */
const summaryOf = ({ pledges, pledgeFull }: ElectionBlock) =>
  structurePledgeSummary(pledges.length > 0 ? filledLines(pledges).join('\n') : textOf(pledgeFull)).summary_content;

/** The summary also travels as the product, which lists show. */
const changeSummary = (event: EditableEvent, pledgeSummary: string): Changes => ({
  productName: event.productName === event.election_meta?.pledgeSummary ? pledgeSummary : event.productName,
  ...changeBlock(event, { pledgeSummary }),
});

export const hasOwnSummary = (block: ElectionBlock) =>
  block.pledgeSummary !== '' && block.pledgeSummary !== summaryOf(block);

/** Changes the pledge, and the summary of it until the candidate writes their own. */
export function changePledge(event: EditableEvent, change: Partial<ElectionBlock>): Changes {
  const { election_meta: block } = event;
  if (!block) return {};
  const summary = summaryOf({ ...block, ...change } as ElectionBlock);
  const summed = { ...event, ...(!hasOwnSummary(block) && changeSummary(event, summary)) };
  return { productName: summed.productName, ...changeBlock(summed, change) };
}

/** One pledge a line, as it is being typed. */
export const changePledges = (event: EditableEvent, typed: string): Changes =>
  changePledge(event, { pledges: typed.split('\n') });

const CHANGES: Partial<Record<ElectionText, (event: EditableEvent, text: string) => Changes>> = {
  region: changeRegion,
  pledgeSummary: changeSummary,
};

export const changeElectionText = (event: EditableEvent, field: ElectionText, text: string): Changes =>
  CHANGES[field]?.(event, text) ?? changeBlock(event, { [field]: text });

/** Voters find a promotion by the candidate that its election block names: it has to follow the one who holds it. */
export const renameHolder = (event: EditableEvent, businessName: string): Changes =>
  event.businessName && event.election_meta?.candidateName === event.businessName
    ? { businessName, ...changeBlock(event, { candidateName: businessName }) }
    : { businessName };

/** A candidate's race goes with their office, unless they stand somewhere else. */
export function moveHolder(event: EditableEvent, adress: string): Changes {
  const isOfOffice = event.election_meta?.region === regionOfAddress(event.adress);
  if (adress === event.adress || !event.election_meta || !isOfOffice) return { adress };
  const moved = changeRegion(event, regionOfAddress(adress));
  return { adress, ...moved, ...changeBlock({ ...event, ...moved }, { necAddr: adress }) };
}
