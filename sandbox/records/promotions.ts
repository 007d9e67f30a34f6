import type { DatabaseSync } from 'node:sqlite';
import type { Row } from '../../src/core/values/read.ts';
import { NEC_REGISTRATION_SG_ID } from '../../src/event/candidates/electionCalendar.ts';
import { sentText } from '../server/family.ts';
import { candidateOf } from '../town/candidates.ts';
import { RACES, STANDING, type Standing } from '../town/standing.ts';
import { dayFromNow, runningEvents, type StoredEvent } from './events.ts';
import { officialOf, repeatsOfficialPledges } from './officialCandidates.ts';

const quizOf = ({ rmId, name, job }: Standing) => {
  const own = candidateOf(rmId)?.quiz;
  const choices = ['정당인', '변호사', '농업인'];
  return own
    ? { question: own.question, choices: own.choices, correctIndex: own.answer }
    : { question: `${name} 후보의 직업은 무엇일까요?`, choices, correctIndex: choices.indexOf(job) };
};

/** What the service tells of a candidate by itself, from the election commission's data. */
function promotionOf(standing: Standing, index: number): StoredEvent {
  const { huboId, sgTypecode, sdName, sggName, giho, name, party, job, education, career, pledges } = standing;
  const region = `${sdName} ${sggName}`.trim();
  return {
    rmId: standing.rmId ?? 9001 + index,
    ownerId: 0,
    state: 'run',
    title: `${name} 후보`,
    copywrite: pledges[0] ?? '',
    introduce: [`직업: ${job}`, `학력: ${education}`, ...career].join('\n'),
    ...{ isExceptProduct: true, productName: null, originPrice: null, salePrice: null },
    ...{ name: null, target: `${region} 유권자`, method: null, host: null, organizer: null },
    benefit: [],
    ...{ startDate: dayFromNow(-5), endDate: dayFromNow(20), isAllday: false, openHour: '', closeHour: '' },
    ...{ isHolidayWeekend: null, weekendOpenHour: null, weekendCloseHour: null },
    ...{ businessName: party, logo: '', adress: '', detailAdress: null, latitude: 0, longitude: 0, homepageUrl: null },
    ...{ youtubeUrl1: null, youtubeUrl2: null, youtubeUrl3: null, purchaseMethod: '' },
    ...{ phoneNumber: null, isInquirePhone: false, isInquireChat: false, images: '', imageNum: 0, pictureType: 'jpg' },
    ...{ category: 'culture', locationShowRange: 'town', communityType: null, products: [] },
    ...{ rewardType: 'quiz', rewardPoint: 0, quiz: null, promotionLabel: '', audienceLimit: null },
    registeredAt: `${dayFromNow(-6)}T00:00:00.000Z`,
    approvedAt: `${dayFromNow(-5)}T00:00:00.000Z`,
    candidate: {
      source: 'nec_api',
      quiz: quizOf(standing),
      meta: {
        ...{
          candidateName: name,
          partyName: party,
          candidateNumber: giho,
          candidateId: huboId,
          sgId: NEC_REGISTRATION_SG_ID,
        },
        ...{
          sgTypecode,
          electionTypeLabel: RACES[sgTypecode],
          sdName,
          sggName,
          region,
          pledgeFull: pledges.join('\n'),
          source: 'NEC_API',
          necSynced: true,
        },
      },
    },
  };
}

const FROM_COMMISSION = STANDING.map(promotionOf).sort((one, other) => one.rmId - other.rmId);

export const commissionPromotion = (rmId: unknown) => FROM_COMMISSION.find((event) => event.rmId === Number(rmId));

/** Whom a promotion is for. Others may tell of the same candidate, and take nobody's place with that. */
const personOf = ({ ownerId, rmId, candidate }: StoredEvent): string => {
  const { candidateName, sgTypecode } = candidate?.meta ?? {};
  return [ownerId, sentText(sgTypecode), sentText(candidateName).trim() || rmId].join('\n');
};

/** What candidates have registered. Voters compare people: of somebody's promotions the newest stands for them. */
export function ownPromotions(db: DatabaseSync): StoredEvent[] {
  const running = runningEvents(db).filter(({ candidate }) => candidate);
  const inOrder = running.toSorted((one, other) => one.rmId - other.rmId);
  const newest = new Map(inOrder.map((event) => [personOf(event), event]));
  return running.filter((event) => newest.get(personOf(event)) === event);
}

/**
 * All promotions that voters find: those that candidates have registered, then the service's own. Nobody's words take the
 * place of the commission's record.
 */
export const promotions = (db: DatabaseSync): StoredEvent[] => [...ownPromotions(db), ...FROM_COMMISSION];

/** How many people these promote: of some, both the commission and they themselves tell. */
export const countCandidates = (promoting: readonly StoredEvent[]): number =>
  new Set(promoting.map((event) => (event.candidate && officialOf(event.candidate.meta)) ?? event)).size;

/**
 * What a member says of a candidate. They may begin with the commission's data, but only the service itself speaks in the
 * commission's name.
 */
export function ownWords(meta: Row): Row {
  const { necSynced: _synced, pledgeSource: _claimed, ...said } = meta;
  const own = { ...said, ...(repeatsOfficialPledges(said) && { pledgeSource: 'NEC_API' }) };
  return /^(election_)?nec/i.test(sentText(said.source).trim()) ? { ...own, source: 'election_manual' } : own;
}

/** The pictures of a promotion; the service has only the portrait of its own. */
export const portraitsOf = ({ ownerId, candidate }: StoredEvent, origin: string): string[] =>
  ownerId === 0 && candidate ? [`${origin}/portraits/${candidate.meta.candidateId}`] : [];
