import { electionOf } from '@/event/candidates/candidacy';
import { isElectionOver } from '@/event/candidates/electionCalendar';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Text } from '@/ui/controls/Text';
import { electionMetaOf, useElectionBundle } from '../identity/electionBundle';

/** Tells a candidate whom the commission knows from an election that is over what voters read of it, and the way out. */
export function ElectionOverNote() {
  const election = electionOf({ election_meta: electionMetaOf(useElectionBundle()) });
  if (!election || !isElectionOver(Date.now())) return null;
  return (
    <Text style={pageStyles.hint}>
      {`유권자에게 ‘${election}’로 안내됩니다. 다른 선거에 나가신다면 등록한 뒤 수정 화면의 ‘선거 ID’에서 그 선거일로 바꿔 주세요.`}
    </Text>
  );
}
