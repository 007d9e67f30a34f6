import type { CSNecCandidate } from '@/core/wire/rest/candidates';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { categoryOfRace } from '../promotions/promotionRules';

interface CommissionLinkProps {
  /** The race, by the election commission's number. */
  sgTypecode: unknown;
  candidateId: string;
}

export const TO_COMMISSION = '선관위 후보 정보 더 보기';

/** By what the page of the election commission's data finds a candidate; null where it can't. */
export function commissionPageOf({ sgTypecode, candidateId }: CommissionLinkProps): CSNecCandidate | null {
  const electionCategory = categoryOfRace(sgTypecode);
  return electionCategory && candidateId ? { electionCategory, candidateId } : null;
}

/** From what is told of a candidate to what the election commission knows of them. */
export function CommissionLink(candidate: CommissionLinkProps) {
  const navigation = useNavigation();
  const page = commissionPageOf(candidate);
  return (
    page && <PrimaryCTA secondary label={TO_COMMISSION} onPress={() => navigation.push('ElectionNecDetail', page)} />
  );
}
