import { useNavigation } from '@/ui/navigation/useNavigation';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { categoryOfRace } from '../promotions/promotionRules';

interface CommissionLinkProps {
  /** The race, by the election commission's number. */
  sgTypecode: unknown;
  candidateId: string;
}

/** From what is told of a candidate to what the election commission knows of them. */
export function CommissionLink({ sgTypecode, candidateId }: CommissionLinkProps) {
  const navigation = useNavigation();
  const electionCategory = categoryOfRace(sgTypecode);
  if (!electionCategory || !candidateId) return null;
  return (
    <PrimaryCTA
      secondary
      label="선관위 후보 정보 더 보기"
      onPress={() => navigation.push('ElectionNecDetail', { electionCategory, candidateId })}
    />
  );
}
