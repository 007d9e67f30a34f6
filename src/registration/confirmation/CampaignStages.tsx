/*
 * Shows the same path of six stages twice: as a row of marks, and as a card that explains the
 * stages from the present one onward. Both are drawn from fixed lists and take no props, so they
 * look the same for every campaign and don't move on after it is sent. The position is written
 * down in more than one place: the states in STAGES, the number FIRST and the first entry of STEPS
 * must be changed together.
 */
import { StyleSheet, View } from 'react-native';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { LOCAL_CURRENCY_PERCENT } from '@/core/constants/localCurrency';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * MARKS and COLOURS are both keyed by this type, so a new state doesn't compile until it has a
 * mark and a colour.
 */
type State = 'done' | 'active' | 'open';

const MARKS: Record<State, string> = { done: '✓', active: '●', open: '○' };

/**
 * The first word is also the React key, so it must differ from stage to stage. A connecting line
 * takes its colour from the stage before it: the third stage has a green line because the second
 * is done, and the fourth has a plain one because the third is only active.
 */
const STAGES: [first: string, second: string, state: State][] = [
  ['광고주', '등록', 'done'],
  ['키오스크', '생성', 'done'],
  ['이벤트', '등록', 'active'],
  ['광고', '미리보기', 'open'],
  ['AI', '심사', 'open'],
  ['보상마켓', '노출', 'open'],
];

/** How far a shop has come on its way to its first customers. */
export const CampaignProgress = () => (
  <SteadyText>
    <View style={styles.row}>
      {STAGES.map(([first, second, state], place) => (
        <View key={first} style={styles.stage}>
          {place > 0 && <View style={[styles.line, STAGES[place - 1]?.[2] === 'done' && styles.doneLine]} />}
          <Text style={[styles.mark, { color: COLOURS[state] }]}>{MARKS[state]}</Text>
          <Text style={[styles.label, state === 'active' && styles.active]}>{`${first}\n${second}`}</Text>
        </View>
      ))}
    </View>
  </SteadyText>
);

interface Step {
  title: string;
  text: string;
  /**
   * Stands beside the title; a step without it gets no empty pill.
   */
  badge?: string;
}

/**
 * Covers stages three to six in the order of STAGES. The first entry is drawn as the active one,
 * whatever its text says.
 */
const STEPS: Step[] = [
  { title: '이벤트 등록', text: '광고주가 최종 승인합니다' },
  { title: '광고 미리보기', text: '고객에게 보이는 화면을 확인합니다' },
  { title: 'AI 심사', text: '사진 · 소개글 · 혜택 자동 검토\n평균 30초 이내', badge: '⚡ 즉시 처리' },
  {
    title: '보상마켓 노출',
    text: `동네 고객 추천 · Push · Talk 발송\n퀴즈 정답 +${POINT_PER_PARTICIPANT}P · 중개수수료 0원\n지역화폐 추가 ${LOCAL_CURRENCY_PERCENT}% 할인`,
  },
];

/** The present stage is the third of six. */
const FIRST = 3;

/**
 * The first step shows a dot and the others count on from FIRST: place 1 gives 4 and place 3 gives
 * 6, which matches the total in the "3 / 6" badge.
 */
export const CampaignSteps = () => (
  <View style={pageStyles.card}>
    <View style={styles.head}>
      <Text role="heading" aria-level={2} style={[pageStyles.cardTitle, styles.heading]}>
        이벤트 등록 진행 단계
      </Text>
      <Text style={styles.badge}>{`${FIRST} / ${STAGES.length}`}</Text>
    </View>
    {STEPS.map(({ title, text, badge }, place) => (
      <View key={title} style={[styles.step, place === 0 && styles.activeStep]}>
        <Text style={[styles.number, place === 0 && styles.active]}>{place === 0 ? '●' : FIRST + place}</Text>
        <View style={styles.words}>
          <View style={styles.head}>
            <Text style={[pageStyles.optionTitle, place === 0 && pageStyles.optionTitleChosen]}>{title}</Text>
            {badge && <Text style={styles.badge}>{badge}</Text>}
          </View>
          <Text style={pageStyles.optionText}>{text}</Text>
        </View>
      </View>
    ))}
  </View>
);

const { colors, radius, spacing } = QUILLORA_TOKENS;

const COLOURS: Record<State, string> = {
  done: colors.successDark,
  active: EVENT_ADD_UI.primary,
  open: EVENT_ADD_UI.placeholder,
};

/**
 * The line runs from -35% to 35% of its stage, while the two marks have their centres at -50% and
 * 50%. In a stage 60 wide it is 42 long and ends 9 short of each centre, so it doesn't cross the
 * marks. Its top of 11 and height of 2 put it at the middle of the mark's line height of 24.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  stage: { flex: 1, alignItems: 'center' },
  line: { position: 'absolute', top: 11, right: '65%', left: '-35%', height: 2, backgroundColor: EVENT_ADD_UI.border },
  doneLine: { backgroundColor: colors.successDark },
  mark: { fontSize: 16, lineHeight: 24, fontWeight: '800' },
  label: { fontSize: 11, lineHeight: 16, textAlign: 'center', color: EVENT_ADD_UI.muted },
  active: { fontWeight: '800', color: EVENT_ADD_UI.primaryText },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  heading: { flex: 1 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: radius.pill,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '700',
    color: EVENT_ADD_UI.primaryText,
    backgroundColor: EVENT_ADD_UI.primarySurface,
  },
  step: { flexDirection: 'row', gap: spacing.md, marginTop: spacing.sm, padding: spacing.md, borderRadius: 12 },
  activeStep: { backgroundColor: EVENT_ADD_UI.primarySurface },
  number: { width: 20, fontSize: 15, lineHeight: 23, textAlign: 'center', color: EVENT_ADD_UI.muted },
  words: { flex: 1 },
});
