import { isRow } from '@/core/values/read';
import { saysNo } from '@/core/wire/reply';

/** For what can't be taken back or is read out of the answer: a record, or the status in words. */
export const saysYes = (data: unknown): boolean => (isRow(data) ? !saysNo(data) : data === '' || data === 'OK');
