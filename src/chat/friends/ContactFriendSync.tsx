/*
 * Offers members found through the address book and accepts them as friends, one by one or several
 * together. `useFriendDiscovery` is mounted here, while status and candidates are read from
 * `discoveredFriendCandidatesState`. The setting and the friend list then filter the candidates,
 * and text, rows and buttons all follow from what is left. Only the marks are kept in the
 * component; accepting goes to `acceptCandidates`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { friendListState } from '@/core/atoms/member';
import { isSetAutoAddFriendState } from '@/core/atoms/settings';
import { type FriendRecord, sameMember } from '@/core/records/member';
import { contacts } from '@/platform/contacts';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TickBox } from '@/ui/controls/TickBox';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { friendDiscoveryCopy } from './discoveryTexts';
import { FriendRow } from './FriendRow';
import { acceptCandidates, discoveredFriendCandidatesState } from './friendDiscovery';
import { useFriendDiscovery } from './useFriendDiscovery';

/**
 * With nine candidates the compact card shows six rows and a line that names all nine.
 */
const SHOWN_COMPACT = 6;

/** Members out of the address book, to be accepted as friends. `compact` shows the first few, one by one. */
export function ContactFriendSync({ compact = false }: { compact?: boolean }) {
  const navigation = useNavigation();
  const isEnabled = useAtomValue(isSetAutoAddFriendState);
  const { status: reached, candidates: found } = useAtomValue(discoveredFriendCandidatesState);
  // Without an address book to read, the stored status says nothing of use, so `web` takes its
  // place and chooses the text.
  const status = contacts.available ? reached : 'web';
  // Ids as strings. One may stay here after its candidate has gone, so read `chosen` instead for
  // what is really selected.
  const [marked, setMarked] = useState<string[]>([]);
  useFriendDiscovery();

  const friends = useAtomValue(friendListState);
  // Some have become friends since, by their number or from their profile.
  const isFriend = ({ mb_id }: FriendRecord) => friends.some((friend) => sameMember(friend.mb_id, mb_id));
  // With the setting off the candidates are hidden, not deleted: they show again when it is turned
  // on and the atom still holds them.
  const candidates = isEnabled ? found.filter((candidate) => !isFriend(candidate)) : [];
  // Gets the count after filtering, so the text agrees with the rows beneath it.
  const copy = friendDiscoveryCopy(isEnabled, status, candidates.length);
  // Locks accepting and marking alike until the status is no longer `loading`.
  const isBusy = status === 'loading';
  // Keeps only marks that still have a row. With 4 and 9 marked and 9 a friend by now, it holds
  // just 4, and the button speaks of one. The order is that of the candidates, not of the marking.
  const chosen = candidates.map(({ mb_id }) => String(mb_id)).filter((id) => marked.includes(id));
  const toggle = (id: string) => setMarked(marked.includes(id) ? marked.filter((one) => one !== id) : [...marked, id]);

  return (
    <SurfaceCard style={styles.card}>
      <View>
        <Text role="heading" style={styles.title}>{`✦ ${copy.title}`}</Text>
        <Text aria-live="polite" style={styles.body}>
          {copy.body}
        </Text>
      </View>
      {copy.action && <PrimaryCTA secondary label={copy.action} onPress={() => navigation.navigate('FriendSetting')} />}
      {(compact ? candidates.slice(0, SHOWN_COMPACT) : candidates).map((candidate) => {
        // Marks are strings, so the id has to be one too, or `includes` would miss a number.
        const id = String(candidate.mb_id);
        return (
          <Candidate
            key={id}
            candidate={candidate}
            isBusy={isBusy}
            isMarked={chosen.includes(id)}
            onMark={compact ? undefined : () => toggle(id)}
          />
        );
      })}
      {!compact && chosen.length > 0 && (
        <PrimaryCTA
          icon="check"
          label={`선택한 ${chosen.length}명 수락`}
          disabled={isBusy}
          onPress={() => void acceptCandidates(chosen)}
        />
      )}
      {compact && candidates.length > SHOWN_COMPACT && (
        <Text style={styles.body}>{`친구 탭에서 ${candidates.length}명을 볼 수 있어요`}</Text>
      )}
    </SurfaceCard>
  );
}

/**
 * One row's data; the mark itself is held by the parent.
 */
interface CandidateProps {
  candidate: FriendRecord;
  isBusy: boolean;
  isMarked: boolean;
  /** Left out where candidates are only accepted one by one. */
  onMark?: () => void;
}

/**
 * Accepts its own member as a list of one, whatever else is marked. Nothing is removed here: the
 * row goes once the member appears in the friend list, which the parent filters by. Without
 * `onMark` the tick line is left out, as in the compact card.
 */
function Candidate({ candidate, isBusy, isMarked, onMark }: CandidateProps) {
  const { mb_id, mb_nick } = candidate;
  return (
    <View>
      <FriendRow friend={candidate}>
        <HighlightPressable
          accessibilityLabel={`${mb_nick || '추천'} 친구 수락`}
          disabled={isBusy}
          opacity={0.7}
          style={[styles.accept, isBusy && styles.busy]}
          onPress={() => void acceptCandidates([mb_id])}
        >
          <Text style={styles.acceptText}>수락</Text>
        </HighlightPressable>
      </FriendRow>
      {onMark && (
        <HighlightPressable
          accessibilityRole="checkbox"
          accessibilityLabel={`${mb_nick || '추천 친구'} 함께 선택`}
          aria-checked={isMarked}
          disabled={isBusy}
          opacity={0.6}
          style={styles.mark}
          onPress={onMark}
        >
          <TickBox isTicked={isMarked} size={20} />
          <Text style={[styles.markText, isMarked && styles.marked]}>{isMarked ? '선택했어요' : '함께 선택'}</Text>
        </HighlightPressable>
      )}
    </View>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

/**
 * `busy` and `marked` come last in their style arrays and so override the plain look. Both
 * pressable parts are at least `layout.touchTarget` high, however small their text.
 */
const styles = StyleSheet.create({
  card: { padding: spacing.lg },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  body: { marginTop: 4, fontSize: 14, lineHeight: 21, color: colors.secondary },
  accept: {
    minWidth: 64,
    minHeight: layout.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.accent,
  },
  acceptText: { fontSize: 15, fontWeight: '800', color: '#fff' },
  busy: { opacity: 0.45 },
  mark: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.xs,
    minHeight: layout.touchTarget,
    marginLeft: 60,
  },
  markText: { fontSize: 14, lineHeight: 20, color: colors.secondary },
  marked: { fontWeight: '700', color: colors.ink },
});
