import { parseBody } from '@/core/http/answer';
import { RULES, type RuledPath } from './rules';

/** What a server may answer, and what that means to whoever asked. */
export type ExampleAnswer = [status: number, body: string, means: unknown];

/** What is said where something is, and else the refusal's name or the reply's. */
function meaningOf(path: RuledPath, status: number, body: string): unknown {
  const reply = RULES[path]({ status, data: parseBody(body) });
  if (reply.is === 'refused') return reply.why === 'other' ? 'refused' : reply.why;
  return reply.is === 'done' ? (reply.said ?? 'done') : 'unknown';
}

/** The answers of a family's calls, for tests and for whoever builds a server: the leanest one first. */
export function exampleAnswers(calls: Partial<Record<RuledPath, ExampleAnswer[]>>): void {
  const rows = Object.entries(calls).flatMap(([path, answers]) =>
    answers.map((answer): [RuledPath, ...ExampleAnswer] => [path as RuledPath, ...answer]),
  );
  test.each(rows)('%s answered by %i %s', (path, status, body, means) =>
    expect(meaningOf(path, status, body)).toEqual(means),
  );
}

export const PAGE = '<!DOCTYPE html><title>Wi-Fi</title>';

/** What any answer means to a call of which only the status is read. */
export const BY_STATUS: ExampleAnswer[] = [
  ...['', 'OK', 'null', 'true', '[]', '{}', '{"success":true}'].map((body): ExampleAnswer => [200, body, 'done']),
  [200, '{"ok":false,"message":"잔액이 부족합니다."}', 'refused'],
  [201, '{}', 'unknown'],
  [404, '', 'refused'],
  [403, PAGE, 'unknown'],
  [401, '{}', 'unknown'],
  [429, '', 'unknown'],
  [500, '{"message":"Internal Server Error"}', 'unknown'],
];
