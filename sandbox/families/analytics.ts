import { whyUnpaid } from '../records/eventRules.ts';
import { eventById, payReward } from '../records/events.ts';
import { createWaitingVisits, noteWaitingVisit } from '../records/waitingVisits.ts';
import { type Family, ok, openPost, post, refuse, type SandboxRequest } from '../server/family.ts';

const VISIT_RADIUS_M = 100;

/** A proof that holds is paid once. `ok` false says that it never will be, and no `ok` that it may be later. */
function takeVisit({ body, db, member }: SandboxRequest) {
  const event = eventById(db, body.event_id);
  const metres = typeof body.distance_m === 'number' ? body.distance_m : Number.NaN;
  const isThere = body.verify_method === 'gps' && metres >= 0 && metres <= VISIT_RADIUS_M;
  if (!member || event?.rewardType !== 'visit') {
    return ok({ ok: false, message: '방문으로 포인트를 드리는 이벤트가 아닙니다.' });
  }
  if (!isThere) return ok({ ok: false, message: '매장에서 인증한 방문이 아닙니다.' });
  const unpaid = whyUnpaid(db, member.mb_id, event);
  if (unpaid) {
    const { message, mayPayLater } = unpaid;
    if (!mayPayLater) return ok({ ok: false, message });
    noteWaitingVisit(db, member.mb_id, event.rmId);
    return refuse(409, { message });
  }
  payReward(db, member.mb_id, event);
  return ok({ ok: true });
}

/** What arrives can be read through the list of calls; nothing but the proof of a visit has consequences here. */
export const family: Family = {
  seed: createWaitingVisits,
  endpoints: [
    openPost('api/log/event', () => ok({ ok: true })),
    post('rewardMarket/rm-analytics', (request) =>
      request.body.event_name === 'rm_visit_verify_success' ? takeVisit(request) : ok({ ok: true }),
    ),
  ],
};
