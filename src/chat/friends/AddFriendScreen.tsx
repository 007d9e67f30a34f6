/*
 * Looks for a member by phone number or e-mail and adds the one found as a friend. Tab and input
 * make up the query; `search` puts its answer into `result`, which decides the message and whether
 * the friend or the invitation is shown. `adding` then sends the friend and either goes Home or
 * writes the refusal into the same `result`. A change of tab or input forgets both loads and
 * clears the result, so that no answer stands under a query it doesn't belong to.
 */
import { useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { friendListState } from '@/core/atoms/member';
import { QUILLORA_PUBLIC_HOME } from '@/core/config/website';
import { useLoader } from '@/core/loading';
import { tell, toast } from '@/core/notice';
import type { FriendRecord } from '@/core/records/member';
import { nameOf } from '@/core/records/member';
import { buildFriendInvite } from '@/messages/invitation';
import { shareText } from '@/platform/share';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { ProfileImage } from '@/ui/controls/ProfileImage';
import { TabRow } from '@/ui/controls/TabRow';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { addFriend, type FriendSearch, type SearchMode, searchFriend } from './addFriend';
import { ContactFriendSync } from './ContactFriendSync';
import { FriendPage } from './FriendPage';
import { isIn } from './favourite';
import { PeopleSearch } from './PeopleSearch';

/**
 * The keys are the search modes, and their order is that of the tabs. `field` is spread onto
 * PeopleSearch as props, and `as const` keeps values such as `tel` from widening to plain strings.
 */
const MODES = {
  phone: {
    label: '휴대전화',
    field: {
      accessibilityLabel: '친구 휴대전화 번호',
      placeholder: '친구 연락처 검색 (- 없이 입력)',
      maxLength: 20,
      inputMode: 'tel',
    },
  },
  email: {
    label: '이메일',
    field: {
      accessibilityLabel: '친구 이메일',
      placeholder: '친구 이메일 아이디 검색',
      maxLength: 320,
      inputMode: 'email',
    },
  },
} as const;

/**
 * Speaks up only when the text was copied or the sharing failed; another outcome needs no word
 * from here.
 */
async function shareInvitation(): Promise<void> {
  const result = await shareText(buildFriendInvite(), QUILLORA_PUBLIC_HOME);
  if (result === 'copied') toast('초대 글을 복사했어요. 친구에게 붙여 넣어 주세요.');
  if (result === 'failed') await tell('공유하지 못했어요', '잠시 후 다시 시도해 주세요.');
}

const NOTHING_YET: FriendSearch = { friend: null, message: '' };
/**
 * Compared by identity to disable the search button, so this very object has to be set and not a
 * copy of it.
 */
const UNDER_WAY: FriendSearch = { friend: null, message: '친구를 찾고 있어요…' };

export default function AddFriendScreen() {
  const navigation = useNavigation();
  const [mode, setMode] = useState<SearchMode>('phone');
  const [input, setInput] = useState('');
  const [result, setResult] = useState(NOTHING_YET);
  const column = useRef<ScrollViewInstance>(null);
  const search = useLoader(setResult);
  // A refusal replaces only the message, so the friend found stays on the screen for another try.
  // Null stands for success and leads Home, unless the member has meanwhile gone to another
  // screen.
  const adding = useLoader<string | null>((refusal) => {
    if (refusal) setResult((found) => ({ ...found, message: refusal }));
    else if (refusal === null && navigation.isFocused()) navigation.navigate('Home');
  });

  // Runs for typing and for a change of tab. The loads are forgotten along with the result;
  // otherwise a late answer would fill the cleared screen, or a late success would lead Home in
  // the middle of a new search.
  const change = (text: string) => {
    search.forget();
    adding.forget();
    setInput(text);
    setResult(NOTHING_YET);
  };
  const find = () => {
    // Submitting from the keyboard doesn't pass the button's `disabled`, so a blank input is
    // stopped here too.
    if (!input.trim()) return;
    setResult(UNDER_WAY);
    // The mode is part of the name of the load, so that the same input counts as another search
    // under the other tab: 123 gives `phone 123` or `email 123`.
    void search.load(`${mode} ${input}`, () => searchFriend(mode, input));
  };
  // It comes up below the screen.
  const showResult = () => column.current?.scrollToEnd();
  // Returns the promise, by which `Found` knows how long to show that the adding is under way.
  const add = (friend: FriendRecord) => adding.load(String(friend.mb_id), () => addFriend(friend));

  return (
    <FriendPage title="친구 추가" column={column}>
      <View>
        <Text role="heading" style={styles.title}>
          친구와 연결해요
        </Text>
        <Text style={styles.text}>찾은 친구를 수락하면 끝이에요.</Text>
      </View>
      <ContactFriendSync />
      <Text style={styles.question}>다른 친구를 추가할까요?</Text>
      <TabRow
        tabs={(Object.keys(MODES) as SearchMode[]).map((one) => [one, MODES[one].label] as const)}
        shown={mode}
        look={modeLook}
        onShow={(next) => {
          setMode(next);
          // What was typed for one mode is no use in the other, so the field starts empty, and the
          // old result and running loads go with it.
          change('');
        }}
      />
      <PeopleSearch {...MODES[mode].field} value={input} onChangeText={change} onSubmitEditing={find} />
      <PrimaryCTA icon="search" label="친구 찾기" disabled={!input.trim() || result === UNDER_WAY} onPress={find} />
      <Text
        aria-live="polite"
        style={[styles.message, !result.message && styles.silent]}
        onLayout={() => result.message && showResult()}
      >
        {result.message}
      </Text>
      {result.friend ? (
        <View onLayout={showResult}>
          <Found friend={result.friend} onAdd={add} />
        </View>
      ) : (
        <SurfaceCard>
          <View>
            <Text style={styles.question}>아직 퀼로라에 없나요?</Text>
            <Text style={styles.text}>초대 링크를 보내 함께 시작해요.</Text>
          </View>
          <PrimaryCTA secondary icon="share" label="초대 링크 공유하기" onPress={shareInvitation} />
        </SurfaceCard>
      )}
    </FriendPage>
  );
}

/**
 * Shows the friend found, with a way to the profile and a button to add them. The button is
 * disabled while `onAdd` runs, so a second press doesn't send the same friend again.
 */
function Found({ friend, onAdd }: { friend: FriendRecord; onAdd: (friend: FriendRecord) => Promise<void> }) {
  const navigation = useNavigation();
  const [add, isAdding] = useOnceAtATime(() => onAdd(friend));
  // Read from the live list, so the button gives way to the note as soon as this member becomes a
  // friend by another way, such as the address book card on the same screen.
  const isFriend = isIn(useAtomValue(friendListState), friend);
  return (
    <SurfaceCard style={styles.found}>
      <HighlightPressable
        accessibilityLabel={`${nameOf(friend)} 프로필 보기`}
        opacity={0.6}
        style={styles.found}
        onPress={() => navigation.navigate('Profile', { friend })}
      >
        <ProfileImage imageUri={friend.mb_photo ?? null} isNullPhoto={!friend.mb_photo} style={styles.photo} />
        <Text style={styles.name}>{nameOf(friend)}</Text>
      </HighlightPressable>
      {isFriend ? (
        <Text style={styles.text}>이미 친구예요.</Text>
      ) : (
        <PrimaryCTA
          icon="person-add"
          label={isAdding ? '추가하고 있어요…' : '친구 추가'}
          disabled={isAdding}
          onPress={add}
        />
      )}
    </SurfaceCard>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

/**
 * Handed to TabRow as its `look`. `chosen` and `chosenText` hold only what differs from `tab` and
 * `text`.
 */
const modeLook = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  tab: {
    flex: 1,
    minHeight: layout.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.brandPrimary, backgroundColor: colors.brandSurface },
  text: { fontSize: 15, fontWeight: '600', color: colors.secondary },
  chosenText: { fontWeight: '800', color: colors.ink },
});

/**
 * `silent` hides the empty message but leaves it mounted, since a screen reader announces changes
 * in a live region that is already there. Its negative margin pulls up what follows by
 * `spacing.lg`.
 */
const styles = StyleSheet.create({
  title: { fontSize: 24, lineHeight: 34, fontWeight: '900', color: colors.ink },
  text: { marginTop: 4, fontSize: 15, lineHeight: 22, color: colors.secondary },
  question: { fontSize: 17, lineHeight: 25, fontWeight: '800', color: colors.ink },
  message: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.secondary, textAlign: 'center' },
  silent: { height: 0, marginTop: -spacing.lg },
  found: { alignItems: 'center', gap: spacing.md },
  photo: { width: 112, height: 112, borderRadius: 32 },
  name: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
});
