import { parseBody } from '@/core/http/answer';
import { RULES, type RuledPath } from './rules';

type Row = [status: number, body: string, means: unknown];

/** What is said where something is, and else the refusal's name or the reply's. */
function meaningOf(path: RuledPath, status: number, body: string): unknown {
  const reply = RULES[path]({ status, data: parseBody(body) });
  if (reply.is === 'refused') return reply.why === 'other' ? 'refused' : reply.why;
  return reply.is === 'done' ? (reply.said ?? 'done') : 'unknown';
}

const family = (name: string, calls: Partial<Record<RuledPath, Row[]>>) =>
  describe(name, () => {
    const rows = Object.entries(calls).flatMap(([path, answers]) => answers.map((row) => [path as RuledPath, ...row]));
    test.each(rows as [RuledPath, ...Row][])('%s answered by %i %s', (path, status, body, means) =>
      expect(meaningOf(path, status, body)).toEqual(means),
    );
  });

const PAGE = '<!DOCTYPE html><title>Wi-Fi</title>';

/** 14.110, 13.212, 22.103: only the status is read. */
const BY_STATUS: Row[] = [
  ...['', 'OK', 'null', 'true', '[]', '{}', '{"success":true}'].map((body): Row => [200, body, 'done']),
  [200, '{"ok":false,"message":"잔액이 부족합니다."}', 'refused'],
  [201, '{}', 'unknown'],
  [404, '', 'refused'],
  [403, PAGE, 'unknown'],
  [401, '{}', 'unknown'],
  [429, '', 'unknown'],
  [500, '{"message":"Internal Server Error"}', 'unknown'],
];

family('friends', { makeBan: BY_STATUS });
family('registration', {
  deleteEvent: [...BY_STATUS.slice(0, -1), [500, '{}', 'failed'], [502, PAGE, 'unknown']],
});

family('points', {
  confirmPassword: [...BY_STATUS, [400, '', 'wrong']],
  isExistAccountPwd: [
    [200, '{"isExistPwd":true}', true],
    [200, '{"isExistPwd":1}', true],
    [200, '{}', false],
    [500, '{}', 'unknown'],
  ],
  loadWithdrawLog: [
    [200, '{"withdrawLog":[{"point":200},null]}', [{ point: 200 }]],
    [200, '{}', []],
    [200, 'null', []],
    [404, 'Cannot POST /loadWithdrawLog', []],
    [500, '{}', 'unknown'],
    [200, '{"ok":false}', 'unknown'],
  ],
  withdrawPoint: [
    [200, '{}', 'done'],
    [200, '{"ok":false}', 'refused'],
    [204, '', 'unknown'],
    [403, '{}', 'balance'],
    [404, '{}', 'refused'],
    [500, '{"message":"오늘은 이체가 없습니다."}', 'told'],
    [500, '{"message":"Internal Server Error"}', 'unknown'],
    [502, PAGE, 'unknown'],
    [401, '{}', 'unknown'],
    [408, '{}', 'unknown'],
  ],
});

family('payments', {
  checkPayment: [
    [200, '{"impUid":"imp_1"}', 'done'],
    [402, '', 'refused'],
    [409, 'amount mismatch', 'refused'],
    [404, PAGE, 'unknown'],
    [503, '', 'unknown'],
  ],
});

family('analytics', {
  'rewardMarket/rm-analytics': [
    [200, '{"success":true}', 'done'],
    [200, '', 'done'],
    [200, '{"ok":false}', 'refused'],
    [409, '{"message":"이벤트를 검토하고 있습니다."}', 'unknown'],
    [500, '', 'unknown'],
  ],
});

const accepted = { rewardHeld: false, message: '', pointDelta: 0 };
family('events', {
  'election/submitQuiz': [
    [200, '{"ok":true,"pointDelta":"40"}', { ...accepted, pointDelta: 40 }],
    [200, '{"success":true,"rewardGranted":true}', accepted],
    [200, '', accepted],
    [200, '{"ok":false}', 'refused'],
    [200, '{"ok":false,"duplicateBlocked":true}', 'duplicate'],
    [409, '{"message":"wrong_answer"}', 'incorrect'],
    [409, '{}', 'conflict'],
    [400, '{}', 'closed'],
    [500, '{}', 'unknown'],
  ],
});

const standing = (isAdvertiser: boolean, isConfirmed: boolean) =>
  expect.objectContaining({ session: expect.objectContaining({ isAdvertiser }), isConfirmed });
family('advertiser', {
  isSignAdvertiser: [
    [200, '{"isAdvertiser":true,"advertiserApproved":true}', standing(true, true)],
    [200, '{"data":{"isAdvertiser":1,"advertiserId":5}}', standing(true, true)],
    [200, '{"advertiserStatus":"approved"}', standing(true, true)],
    [200, '{"advertiser":{"id":5,"status":"pending"}}', standing(true, false)],
    [200, '{"isAdvertiser":true,"advertiserApproved":false,"advertiserId":5}', standing(true, false)],
    [200, '{"ok":true,"advertiserRegistered":false}', standing(false, false)],
    [200, '{"isAdvertiser":0}', standing(false, false)],
    [200, '{}', standing(false, false)],
    [404, '{"ok":false,"message":"광고주 등록이 필요합니다."}', standing(false, false)],
    [404, '{"message":"not found"}', 'refused'],
    [403, '{}', 'foreign'],
    [500, '{}', 'unknown'],
  ],
});
