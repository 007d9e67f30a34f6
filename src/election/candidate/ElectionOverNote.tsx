import { ELECTION_NAME, isElectionOver } from '@/event/candidates/electionCalendar';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Text } from '@/ui/controls/Text';

/** Tells a candidate what voters will read of an election that lies behind them. */
export const ElectionOverNote = () =>
  isElectionOver(Date.now()) && (
    <Text style={pageStyles.hint}>
      {`${ELECTION_NAME}는 끝났습니다. 그 선거의 후보로 등록하면 유권자에게 ‘선거 종료’라고 안내됩니다.`}
    </Text>
  );
