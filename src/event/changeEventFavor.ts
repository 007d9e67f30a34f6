import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { perSession } from '@/core/http/session';
import { toast } from '@/core/notice';
import type { EventId } from '@/core/records/event';
import { readAnswer } from '@/core/values/read';
import { communityEventListState, electionPromoEventListState, rewardMarketEventListState } from './eventLists';

function show(rmId: EventId, isFavor: boolean): void {
  const marked = <Listed extends { rmId?: EventId }>(events: Listed[]): Listed[] =>
    events.map((event) => (String(event.rmId) === String(rmId) ? { ...event, isFavor } : event));
  writeAtom(rewardMarketEventListState, (events) => marked(events));
  writeAtom(communityEventListState, (events) => marked(events));
  writeAtom(electionPromoEventListState, (events) => marked(events));
}

/** Enough for a call that was repeated on its way and for a member who changes their mind. */
const MOST_TURNS = 5;

const turnOver = async (rmId: EventId): Promise<boolean> =>
  saidOrFail(await callServer('changeEventFavor', { rmId }), 'favour_unanswered');

/** A call without an answer may have turned the heart or not: only the server knows. */
async function askIsFavor(rmId: EventId): Promise<boolean | null> {
  const reply = await callServer('loadEvent', { rmId, myId: readAtom(idState) });
  return reply.is === 'done' ? readAnswer(reply.said, 'isFavor') : null;
}

interface Change {
  wish: boolean;
  end: Promise<boolean>;
}

/** By event. A second press joins the change that is under way. */
const underWay = perSession(() => new Map<string, Change>());

/** The call only turns a heart over, wherever it stood: the answer says whether it has to be turned once more. */
async function fulfil(rmId: EventId, change: Change): Promise<boolean> {
  let kept = !change.wish;
  try {
    for (let turns = 0; kept !== change.wish; turns++) {
      if (turns === MOST_TURNS) throw new Error('favour_restless');
      kept = await turnOver(rmId);
    }
  } catch {
    const held = await askIsFavor(rmId);
    kept = held ?? kept;
    if (held === null)
      toast(
        `관심 이벤트${change.wish ? '가 저장됐는지' : '에서 빠졌는지'} 확인하지 못했어요. 잠시 후 다시 확인해 주세요.`,
      );
    else if (held !== change.wish)
      toast(`관심 이벤트${change.wish ? '를 저장하지' : '에서 빼지'} 못했어요. 잠시 후 다시 눌러 주세요.`);
  }
  underWay().delete(String(rmId));
  show(rmId, kept);
  return kept;
}

/** Shows in every list what the member wants, at once, and answers what the server keeps in the end. */
export function changeEventFavor(rmId: EventId, wish: boolean): Promise<boolean> {
  show(rmId, wish);
  const changes = underWay();
  const running = changes.get(String(rmId));
  if (running) {
    running.wish = wish;
    return running.end;
  }
  const change: Change = { wish, end: Promise.resolve(wish) };
  changes.set(String(rmId), change);
  change.end = fulfil(rmId, change);
  return change.end;
}
