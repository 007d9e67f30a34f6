import { toldReason } from '@/core/http/toldReason';
import { type Row, readText } from '@/core/values/read';
import { type Refusals, type Rule, says } from './reply';

/** What is read has to be there: a yes without it leads nowhere, and is told apart from a server in trouble. */
export const needs =
  <Said, Why extends string = never>(
    read: (data: Row) => Said | null,
    refusals?: Refusals<Why>,
  ): Rule<Said, NoInfer<Why> | 'incomplete'> =>
  (answer) => {
    const reply = says(read, refusals)(answer);
    if (reply.is !== 'done') return reply;
    const { said, told } = reply;
    return said === null ? { is: 'refused', why: 'incomplete', told } : { is: 'done', said, told };
  };

/** Some refusals are told apart by a word in the record, whatever their status. */
export const named =
  <Named extends string, Said, Why extends string>(
    field: 'code' | 'error' | 'message',
    names: readonly Named[],
    rule: Rule<Said, Why>,
  ): Rule<Said, NoInfer<Why | Named>> =>
  (answer) => {
    const why = names.find((name) => name === readText(answer.data, field));
    return why ? { is: 'refused', why, told: toldReason(answer.data) } : rule(answer);
  };
