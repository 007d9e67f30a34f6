import { refreshMarketLists } from '@/core/atoms/browsing';
import { callServer } from '@/core/http/callServer';
import { whileOpen } from '@/core/http/session';
import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import { installationId } from '@/platform/installation';
import { loadQuizPointBalance } from '@/wallet/pointBalance';
import { tellAnsweredWrong } from './answeredElsewhere';
import { claimReports } from './claimReports';
import { CLAIM_UNANSWERED, claimVerdict, ELECTION_UNANSWERED, electionVerdict, UNCONFIRMED } from './quizAnswer';
import { type Answer, gainOf, type Outcome } from './quizFlow';

/** Sends the answer to an event's quiz. The server judges it, and pays a right one. */
export async function claimQuizReward(answer: Answer): Promise<Outcome> {
  const { rmId, myId, place, quizSessionId, uncountedBefore } = answer;
  const report = claimReports(answer);
  report.tried();
  const before = uncountedBefore ?? (await loadQuizPointBalance('[POINT_BEFORE]'));
  const claim = { rmId, selectedIndex: place, myId, quizSessionId };
  const reply = await callServer('rewardMarket/claimQuizReward', claim);
  if (reply.is === 'unknown' && reply.lost) {
    report.unanswered();
    return { result: 'open', notice: CLAIM_UNANSWERED, before };
  }

  const read = claimVerdict(reply);
  console.log('[QUIZ_RESULT]', { rmId, verdict: read.verdict });
  if (read.verdict === 'incorrect') {
    report.incorrect();
    tellAnsweredWrong();
    return { result: 'wrong', correctAnswer: read.correctAnswer };
  }
  if (read.verdict === 'rejected') {
    report.rejected(read.reason, reply.told);
    return { result: 'open', notice: read.notice, before };
  }
  const after = await loadQuizPointBalance('[POINT_AFTER]');
  if (after === null) return { result: 'open', notice: UNCONFIRMED, before };
  report.paid(read, after);
  // Shops say there whether the member was paid.
  refreshMarketLists();
  const pointSnapshot = { before, after };
  const rewardResult = { rewardHeld: false, message: '', pointDelta: gainOf(pointSnapshot) ?? 0 };
  return { result: 'right', correctAnswer: read.correctAnswer ?? place, pointSnapshot, rewardResult };
}

/** Sends the answer to an election's own quiz. Null when nothing came back. */
export async function sendElectionAnswer(rmId: EventId, myId: MemberId | undefined, place: number) {
  const deviceId = await whileOpen(installationId()).catch(() => null);
  const answer = { myId, rmId, answer: place, ...(deviceId && { deviceId }) };
  const reply = await callServer('election/submitQuiz', answer);
  if (reply.is === 'unknown' && reply.lost) return null;
  const read = electionVerdict(reply);
  console.log('[QUIZ_RESULT]', { rmId, verdict: read.verdict });
  return read;
}

export async function submitElectionAnswer({ rmId, myId, place, uncountedBefore }: Answer): Promise<Outcome> {
  const before = uncountedBefore ?? (await loadQuizPointBalance('[POINT_BEFORE]'));
  const read = await sendElectionAnswer(rmId, myId, place);
  if (!read) return { result: 'open', notice: ELECTION_UNANSWERED, before };
  if (read.verdict === 'incorrect') return { result: 'wrong', correctAnswer: null };
  if (read.verdict === 'rejected') return { result: 'open', notice: read.notice };
  const { verdict: _accepted, ...rewardResult } = read;
  const after = await loadQuizPointBalance('[POINT_AFTER]');
  return { result: 'right', correctAnswer: place, pointSnapshot: { before, after }, rewardResult };
}
