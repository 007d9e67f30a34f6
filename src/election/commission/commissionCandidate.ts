import { callServer } from '@/core/http/callServer';
import { readFlag, readList, readRecord, readText, textOf } from '@/core/values/read';
import { webAddressOf } from '@/core/webAddress';
import type { CSNecCandidate } from '@/core/wire/rest/candidates';

/** A candidate as the server tells of them out of the election commission's data. */
export interface CommissionCandidate {
  candidateName: string;
  /** The full name of the party; some answers only have the short one. */
  partyName: string;
  party: string;
  region: string;
  /** By the commission's numbers; empty where it names none. */
  sgId: string;
  sgTypecode: string;
  status: string;
  education: string;
  hasReward: boolean;
  career: string[];
  pledges: string[];
  partyPolicies: string[];
  /** The booklet of the candidate's pledges; null for none. */
  pdfUrl: string | null;
  imageUrl: string;
}

const textsOf = (row: unknown, name: string) => readList(row, name).map(textOf).filter(Boolean);

/** Null for a candidate without a name, whom nobody can be told of. */
export function readCommissionCandidate(meta: unknown): CommissionCandidate | null {
  const text = (name: string) => readText(meta, name);
  const candidateName = text('candidateName');
  if (!candidateName) return null;
  const career = textsOf(meta, 'career');
  return {
    candidateName,
    partyName: text('partyName'),
    party: text('party'),
    region: text('region'),
    sgId: text('sgId'),
    sgTypecode: text('sgTypecode'),
    status: text('status'),
    education: text('education'),
    hasReward: readFlag(meta, 'rewardEnabled'),
    career: career.length > 0 ? career : [text('job')].filter(Boolean),
    pledges: textsOf(meta, 'pledges'),
    partyPolicies: textsOf(meta, 'partyPolicies'),
    pdfUrl: webAddressOf(text('pdfUrl')),
    imageUrl: text('imageUrl'),
  };
}

/** Null when there is nobody to show. */
export async function loadCommissionCandidate(asked: CSNecCandidate): Promise<CommissionCandidate | null> {
  const reply = await callServer('election/necDetail', asked, { timeoutMs: 20_000 });
  return reply.is === 'done' ? readCommissionCandidate(readRecord(reply.said, 'election_meta')) : null;
}
