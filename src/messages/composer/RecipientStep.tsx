import { StyleSheet, View } from 'react-native';
import { SearchField } from '@/ui/controls/SearchField';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { MessageSendMode } from '../messageDraft';
import { CheckRow, Choices, Heading, MessageButton, Note } from '../parts';
import type { MessageRecipient } from './recipients';

const MODES: readonly { id: MessageSendMode; label: string }[] = [
  { id: 'member', label: '퀼로라 친구' },
  { id: 'sms', label: '문자' },
  { id: 'share', label: '공유 앱' },
  { id: 'email', label: '이메일' },
];

/** Where the member picks the people in another app. */
const ELSEWHERE = {
  share: {
    title: '인스타그램 · 카카오톡으로 초대해요',
    text: '문장은 준비됐어요. 공유창에 있는 앱에서 친구만 골라 주세요.',
  },
  email: { title: '이메일로 초대해요', text: '이메일 앱에서 받을 주소를 넣고 전송해요.' },
};

/** So many names are looked through faster by typing one. */
const MANY = 10;

interface RecipientStepProps {
  mode: MessageSendMode;
  onMode: (mode: MessageSendMode) => void;
  candidates: MessageRecipient[];
  search: string;
  onSearch: (search: string) => void;
  /** Those of the candidates whom the search leaves. */
  found: MessageRecipient[];
  /** In the order in which they were chosen. */
  selected: string[];
  onSelect: (selected: string[]) => void;
  isAdvertisement: boolean;
  locked: boolean;
}

/** What stands above the people to choose from. */
export function RecipientStep(props: RecipientStepProps) {
  const { mode, onMode, locked } = props;
  return (
    <View style={styles.step}>
      <Heading text="누구에게 보낼까요?" />
      <Choices choices={MODES} chosen={mode} disabled={locked} onChoose={onMode} />
      {mode === 'share' || mode === 'email' ? (
        <View style={styles.box}>
          <Heading text={ELSEWHERE[mode].title} />
          <Note text={ELSEWHERE[mode].text} />
        </View>
      ) : (
        <Recipients {...props} />
      )}
    </View>
  );
}

function Recipients(props: RecipientStepProps) {
  const { mode, onMode, candidates, search, onSearch, found, selected, onSelect, isAdvertisement, locked } = props;
  return (
    <>
      <Note text={mode === 'sms' ? '주소록에서 골라 주세요' : '내 퀼로라 친구에서 골라 주세요'} />
      {isAdvertisement && (
        <Note text="광고주 소식은 서버에서 수신 동의를 확인해요. 동의가 확인되지 않으면 보내지 않아요." />
      )}
      {(candidates.length > MANY || search !== '') && (
        <View style={styles.pair}>
          <SearchField label="이름이나 번호로 찾기" text={search} onChange={onSearch} />
        </View>
      )}
      {candidates.length === 0 ? (
        <>
          <Note text="선택할 친구가 아직 없어요." />
          <MessageButton label="카카오톡 등 다른 앱으로 초대하기 →" disabled={locked} onPress={() => onMode('share')} />
        </>
      ) : (
        <View style={styles.pair}>
          <View style={styles.half}>
            <MessageButton
              label="전체 선택"
              disabled={locked}
              onPress={() => onSelect([...new Set([...selected, ...found.map(({ id }) => id)])])}
            />
          </View>
          <View style={styles.half}>
            <MessageButton label="선택 해제" disabled={locked} onPress={() => onSelect([])} />
          </View>
        </View>
      )}
      {candidates.length > 0 && found.length === 0 && <Note text="일치하는 친구가 없어요." />}
    </>
  );
}

type RecipientRows = Pick<RecipientStepProps, 'found' | 'selected' | 'onSelect' | 'locked'>;

/** One row for each, for a panel that draws only what is in sight: an address book may hold thousands. */
export function recipientRows({ found, selected, onSelect, locked }: RecipientRows) {
  const chosen = new Set(selected);
  const toggle = (id: string) =>
    onSelect(chosen.has(id) ? selected.filter((other) => other !== id) : [...selected, id]);
  return found.map(({ id, name }) => (
    <CheckRow key={id} label={name} checked={chosen.has(id)} disabled={locked} onPress={() => toggle(id)} />
  ));
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  step: { gap: spacing.lg },
  box: { gap: spacing.sm, padding: spacing.lg, borderRadius: 20, backgroundColor: colors.infoSurface },
  pair: { flexDirection: 'row', gap: spacing.sm },
  half: { flex: 1 },
});
