import { isRow } from '../../src/core/values/read.ts';
import type { SandboxAnswer } from './family.ts';
import { PROMISED } from './promised.ts';

/** Only a plain true says yes in these. */
const PLAIN_FLAGS = [
  ...['ok', 'success', 'saved', 'verified', 'readbackVerified', 'isDbApproved', 'isLive', 'hasMore', 'completeHistory'],
  ...['rewardGranted', 'alreadyGranted', 'duplicateBlocked'],
  ...['advertiserVerified', 'receiveConsentVerified', 'sourceVerified'],
  ...['storeEnabled', 'pickupEnabled', 'deliveryEnabled', 'reserveEnabled'],
];

/** The same in other types, as databases hand them out. */
function retyped(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.map((item) => retyped(item));
  if (isRow(value))
    return Object.fromEntries(Object.entries(value).map(([field, held]) => [field, retyped(held, field)]));
  if (typeof value === 'number') return String(value);
  return typeof value === 'boolean' && !PLAIN_FLAGS.includes(name) ? Number(value) : value;
}

/** What the poorest server would answer that keeps its promises. A refusal stays as it is. */
export function leanBody(path: string, { status, body }: SandboxAnswer): unknown {
  const promised = PROMISED[path];
  if (promised === undefined || status !== 200 || !isRow(body) || body.ok === false) return body;
  if (promised === '') return '';
  const fields = promised.split(' ').map((field) => field.split(':'));
  const kept = fields.filter(([name = '']) => body[name] !== undefined);
  return Object.fromEntries(kept.map(([name = '', sentAs = name]) => [sentAs, retyped(body[name], name)]));
}
