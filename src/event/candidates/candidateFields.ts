import type { NamedCandidate } from './namesInTexts';
import { holderOf } from './partyBrand';
import { votersIn } from './raceLabels';

/** What the fields of an event say of its candidate until somebody writes something else there. */
const fieldsOf = ({ candidateName, region }: NamedCandidate) => ({
  ...{ businessName: candidateName, name: candidateName, title: candidateName },
  // Nobody has asked their party whether it holds their meetings.
  ...{ host: candidateName, organizer: candidateName, target: votersIn(region) },
});

export type CandidateFields = ReturnType<typeof fieldsOf>;

export const fieldNamesIn = (fields: CandidateFields) => Object.keys(fields) as (keyof CandidateFields)[];

/** The fields once a candidate has changed who they are. A party that they have named there follows, too. */
export function followInFields(fields: CandidateFields, former: NamedCandidate, now: NamedCandidate): CandidateFields {
  const [then, followed] = [fieldsOf(former), fieldsOf(now)];
  for (const field of fieldNamesIn(followed)) {
    const text = fields[field];
    if (!text.trim() || text === then[field]) continue;
    const isParty = text === former.partyName;
    followed[field] = isParty ? holderOf(now.partyName, now.candidateName) : text;
  }
  return followed;
}
