import type { NamedCandidate } from './namesInTexts';
import { holderOf } from './partyBrand';
import { votersIn } from './raceLabels';

/** What the fields of an event say of its candidate until somebody writes something else there. */
function fieldsOf({ candidateName, partyName, region }: NamedCandidate) {
  const holder = holderOf(partyName, candidateName);
  return {
    ...{ businessName: candidateName, name: candidateName, title: candidateName },
    ...{ host: holder, organizer: holder, target: votersIn(region) },
  };
}

export type CandidateFields = ReturnType<typeof fieldsOf>;

export const fieldNamesIn = (fields: CandidateFields) => Object.keys(fields) as (keyof CandidateFields)[];

/** The fields once a candidate has changed who they are. Those of a party, too, may hold a meeting in their own name. */
export function followInFields(fields: CandidateFields, former: NamedCandidate, now: NamedCandidate): CandidateFields {
  const [then, followed] = [fieldsOf(former), fieldsOf(now)];
  for (const field of fieldNamesIn(followed)) {
    const text = fields[field];
    if (!text.trim() || text === then[field]) continue;
    followed[field] = text === former.candidateName ? now.candidateName : text;
  }
  return followed;
}
