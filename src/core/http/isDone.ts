import { isRow } from '@/core/values/read';
import { type Answer, byStatus, saysNo } from '@/core/wire/reply';

// For calls that `core/wire/rules.ts` doesn't know yet. All others are asked with `callServer`.

const meaningOf = byStatus();

/** For what can't be taken back or is read out of the answer: a record, or the status in words. */
export const saysYes = (data: unknown): boolean => (isRow(data) ? !saysNo(data) : data === '' || data === 'OK');

/** Whether the server did it. */
export const isDone = (answer: Answer): boolean => meaningOf(answer).is === 'done';
