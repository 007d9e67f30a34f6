/*
 * Shows the officially elected, one page at a time, for a chosen office and, for the National
 * Assembly, a chosen election. The whole choice is a single state, and each chip or paging button
 * replaces it, which changes the key of useAnswer and so loads the matching page. The query plays
 * no part in loading: it only narrows the winners of the page already there.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { OFFICIAL_WINNERS_PAGE } from '@/core/config/flags';
import { useAnswer } from '@/core/loading';
import { tell } from '@/core/notice';
import type { OfficialWinnerRow } from '@/core/wire/rest/elections';
import { openLink } from '@/platform/links';
import { ChipRow } from '@/ui/controls/ChipRow';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useCardGrid } from '@/ui/workspaceKit/useCardGrid';
import {
  ELECTIONS,
  findWinners,
  LATEST_ELECTION,
  loadOfficialWinners,
  NATIONAL_ASSEMBLY,
  OFFICES,
  WINNERS_ON_A_PAGE,
} from './officialWinners';

/**
 * The choice at the start, and the base to which a change of office returns.
 */
const FIRST = { office: '3', election: LATEST_ELECTION, page: 1 };

/** Whom the election commission calls elected: information, for which nobody is paid. */
export function NecWinnerCards({ query }: { query: string }) {
  // Office, election and page change together in one update, so no request goes out for a new
  // office with the old page.
  const [asked, setAsked] = useState(FIRST);
  const { office, election, page } = asked;
  // The key names everything the request depends on; a change of query therefore loads nothing.
  const [answer, askAgain] = useAnswer([office, election, page].join(' '), () => loadOfficialWinners(asked));
  // Only for the line above the results. LATEST_ELECTION has to be among ELECTIONS, or that line
  // would have no date.
  const day = ELECTIONS.find(({ tag }) => tag === election)?.day;
  // With 20 to a page and 45 in total, page 2 has a next one as 40 < 45, and page 3 has none as 60
  // is more. At exactly 40, page 2 is the last. While loading or after a failure there is none
  // either.
  const hasNext = Boolean(answer && page * WINNERS_ON_A_PAGE < answer.total);

  // Only https is let through here, and a page that didn't open is reported in a dialogue rather
  // than passed over.
  const openSource = async () => {
    if (!(await openLink(OFFICIAL_WINNERS_PAGE, ['https']))) void tell('안내', '공식 안내를 열지 못했습니다.');
  };

  // A new office spreads FIRST and so drops the election as well as the page: the election's chips
  // are hidden for other offices, where an old choice could no longer be seen or undone. The
  // button back depends on the page alone, so it remains when a page fails to load.
  return (
    <View style={styles.section}>
      <View style={styles.inset}>
        <Text accessibilityRole="header" style={styles.title}>
          공식 당선인 정보
        </Text>
        <Text style={styles.note}>
          선거 결과 안내입니다. 광고·참여 보상 이벤트가 아니며, 현재 재직 여부와는 다를 수 있습니다.
        </Text>
      </View>
      <ChipRow label="직책" chips={OFFICES} chosen={office} onChoose={(tag) => setAsked({ ...FIRST, office: tag })} />
      {office === NATIONAL_ASSEMBLY && (
        <ChipRow
          label="선거"
          chips={ELECTIONS}
          chosen={election}
          onChoose={(tag) => setAsked({ office, election: tag, page: 1 })}
        />
      )}
      <View style={styles.inset}>
        <Text style={styles.note}>{`${day} 선거 · 전국 · ${page}페이지`}</Text>
        {answer === undefined && <ActivityIndicator accessibilityLabel="공식 당선인 조회 중" color={colors.accent} />}
        {answer === null && (
          <Text aria-live="polite" style={styles.text}>
            공식 당선인 정보를 불러오지 못했습니다. 서버 연결·자료 제공 여부 확인이 필요합니다.
          </Text>
        )}
        {answer && <Winners winners={findWinners(answer.winners, query)} />}
        <View style={styles.buttons}>
          <LineButton text="다시 조회" onPress={askAgain} />
          {page > 1 && <LineButton text="이전" onPress={() => setAsked({ ...asked, page: page - 1 })} />}
          {hasNext && <LineButton text="다음" onPress={() => setAsked({ ...asked, page: page + 1 })} />}
        </View>
        <HighlightPressable accessibilityRole="link" opacity={0.6} style={styles.link} onPress={openSource}>
          <Text style={styles.linkText}>공식 데이터 출처 보기 ↗</Text>
        </HighlightPressable>
      </View>
    </View>
  );
}

/**
 * Gets the winners already narrowed by the query, so the count is of what is shown from this page,
 * not of the total.
 */
function Winners({ winners }: { winners: OfficialWinnerRow[] }) {
  const grid = useCardGrid();
  // Name and position are filtered before they are joined, so a missing one leaves no stray dot.
  // Boolean keeps an empty party name from being rendered as bare text inside a View.
  return (
    <>
      <Text aria-live="polite" style={styles.note}>{`이 페이지에서 표시할 정보 ${winners.length}건`}</Text>
      {winners.length === 0 && (
        <Text style={styles.text}>
          확인된 당선인 정보가 없습니다. 빈 결과만으로 미당선 또는 데이터 제공 완료를 판단하지 않습니다.
        </Text>
      )}
      <View style={grid.rows}>
        {winners.map(({ id, name, position, region, partyName }) => (
          <View key={id} style={grid.cell}>
            <View style={styles.card}>
              <Text style={styles.badge}>NEC 공식 당선 결과</Text>
              <Text style={styles.name}>{[name, position].filter(Boolean).join(' · ')}</Text>
              <Text style={styles.text}>{region}</Text>
              {Boolean(partyName) && <Text style={styles.text}>{partyName}</Text>}
              <Text style={styles.note}>중앙선거관리위원회 · 포인트 지급 없음</Text>
            </View>
          </View>
        ))}
      </View>
    </>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

/**
 * The section's negative margin and the inset's padding cancel out: with a gutter of 16, the
 * section reaches 16 further on each side and the inset brings its texts back by 16. Change both
 * together.
 */
const styles = StyleSheet.create({
  // The chips run on to the edges of the page that holds the section.
  section: { gap: spacing.md, marginHorizontal: -layout.gutter },
  inset: { gap: spacing.md, paddingHorizontal: layout.gutter },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  note: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  text: { fontSize: 16, lineHeight: 24, color: colors.ink },
  card: {
    flexGrow: 1,
    gap: spacing.xs,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  badge: { fontSize: 13, lineHeight: 19, fontWeight: '800', color: colors.successDark },
  name: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 48 },
  linkText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.accent },
});
