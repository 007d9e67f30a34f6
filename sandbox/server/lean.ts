import { isRow } from '../../src/core/values/read.ts';
import type { SandboxAnswer } from './family.ts';
import { PROMISED } from './promised.ts';

/** Nobody has to take anything but a plain true for a yes in these, or another type of number for the same draft. */
const AS_THEY_ARE = [
  ...['ok', 'success', 'saved', 'verified', 'readbackVerified', 'isDbApproved', 'isLive', 'hasMore', 'completeHistory'],
  ...['rewardGranted', 'alreadyGranted', 'duplicateBlocked'],
  ...['advertiserVerified', 'receiveConsentVerified', 'sourceVerified', 'storageReadbackVerified'],
  ...['storeEnabled', 'pickupEnabled', 'deliveryEnabled', 'reserveEnabled', 'likeEnabled', 'commentEnabled'],
  'draftId',
];

/** The same in other types, as databases hand them out. */
function retyped(value: unknown, name = ''): unknown {
  if (AS_THEY_ARE.includes(name)) return value;
  if (Array.isArray(value)) return value.map((item) => retyped(item));
  if (isRow(value))
    return Object.fromEntries(Object.entries(value).map(([field, held]) => [field, retyped(held, field)]));
  if (typeof value === 'number') return String(value);
  return typeof value === 'boolean' ? Number(value) : value;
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
