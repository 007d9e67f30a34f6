/*
 * Lays out the explanation of an advertising package as a sheet: headline, example event, three
 * steps, payout, charge and app. The paragraphs come from one text, PACKAGE_INFO, cut up once when
 * the module loads, while the numbers come from the constants for points and payout. Stressed sets
 * one phrase of a paragraph in bold, Step draws an icon with a caption, and ExampleEvent shows a
 * mock advertisement. The listen button reads out the whole text, and leaving the sheet stops the
 * speech.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { LEAST_PAYOUT } from '@/core/constants/payout';
import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import type { IconChoice } from '@/platform/glyph';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PACKAGE_INFO } from './packageCopy';

/**
 * Paragraphs are taken by position, and a run of line breaks counts as one, so blank lines in the
 * copy don't matter but its order does. The three empty places skip paragraphs 4 to 6, whose
 * content the steps below show as pictures. A paragraph added or removed before the end shifts the
 * ones after it into the wrong place. The empty defaults give split a string to work on when a
 * paragraph is absent.
 */
const [title = '', offer = '', reach = '', , , , cash = '', charge, appName, appText, gain, tool = ''] =
  PACKAGE_INFO.split(/\n+/);

/**
 * Breaks after a full stop that a space follows; the lookbehind keeps the stop and drops the
 * space. "A. B. C" becomes "A.", "B." and "C" with an empty line between them, while "3.5" stays
 * whole.
 */
const sentencesOf = (text: string) => text.split(/(?<=\.) /).join('\n\n');

/** What an advertising package is good for. */
export function AdBalanceDescBottomModal() {
  // The effect does nothing on mounting and returns the stop as its cleanup. With no dependencies
  // that runs on unmounting, so a re-render doesn't cut the speech off.
  useEffect(() => () => void stopNaturalKoreanSpeech(), []);
  return (
    <View style={styles.sheet}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <HighlightPressable opacity={0.7} style={styles.listen} onPress={() => speakNaturalKorean(PACKAGE_INFO)}>
          <Text style={styles.listenText}>오디오 듣기</Text>
        </HighlightPressable>
      </View>
      <Text style={styles.text}>{sentencesOf(offer)}</Text>
      <ExampleEvent />
      <Stressed text={reach} words="사용자100% 도달율을 보장" />
      <View style={styles.steps}>
        <Step icon={{ name: 'smartphone' }} before="사용자 " words="이벤트 광고" after=" 확인" />
        <Step icon={{ name: 'quiz' }} before={'이벤트 알아보기와\n'} words="인공지능 검증" after="(Quiz)" />
        <Step
          icon={{ name: 'savings' }}
          before={'알아보기 종료자\n'}
          words={`1회 ${POINT_PER_PARTICIPANT}Point`}
          after="제공"
        />
      </View>
      <Stressed text={cash} words={`${LEAST_PAYOUT}포인트부터 계좌로 인출`} />
      <Text style={styles.banner}>{charge}</Text>
      <View style={styles.app}>
        <Picture source={require('@/assets/smallIcon.webp')} style={styles.appIcon} />
        <View style={styles.appTexts}>
          <Text style={styles.appName}>{appName}</Text>
          <Text style={styles.small}>{appText}</Text>
        </View>
      </View>
      <Text style={styles.text}>{`${gain}\n\n${sentencesOf(tool)}`}</Text>
    </View>
  );
}

/** A text in which some words stand out. */
function Stressed({ text, words }: { text: string; words: string }) {
  // The phrase has to occur exactly once, spelled as in the copy, numbers included. "a X b" split
  // at "X" gives "a " and " b", and the phrase is put back in bold between them. Without a match
  // the phrase would follow the whole text, and after a second match the rest would be lost.
  const [before, after] = text.split(words);
  return (
    <Text style={styles.text}>
      {before}
      <Text style={styles.strong}>{words}</Text>
      {after}
    </Text>
  );
}

/**
 * The three parts run together as one caption, so the callers put the spaces and line breaks into
 * before and after themselves.
 */
function Step({ icon, before, words, after }: { icon: IconChoice; before: string; words: string; after: string }) {
  // The icon's own properties are spread first, so that size and colour are the same in each step
  // whatever the choice brings along.
  return (
    <View style={styles.step}>
      <View style={styles.circle}>
        <Icon {...icon} size={30} color={colors.brandPrimary} />
      </View>
      <Text style={[styles.small, styles.caption]}>
        {before}
        <Text style={styles.strong}>{words}</Text>
        {after}
      </Text>
    </View>
  );
}

/** An event as members see it in the market. */
function ExampleEvent() {
  // The role and label present the mock-up as a single picture to a screen reader. It consists of
  // plain views, so the line that looks like a button can't be pressed. Its points come from the
  // same constant as the third step, which keeps the two in agreement.
  return (
    <View role="img" aria-label="이벤트 광고 예시" style={styles.example}>
      <View style={styles.examplePicture}>
        <Icon name="bakery-dining" size={44} color="#FFFFFF" />
      </View>
      <View style={styles.appTexts}>
        <Text style={styles.appName}>소금빵 하나 더!</Text>
        <Text style={styles.small}>우리 동네 빵집 · 오늘까지</Text>
        <Text style={[styles.small, styles.strong]}>{`+${POINT_PER_PARTICIPANT}P 참여하기`}</Text>
      </View>
    </View>
  );
}

/**
 * The components above read these when they render, after the module has run; the style sheet
 * below reads them at once, so this line must stay above it.
 */
const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * The circle's radius of 30 is half of its 60 by 60 size; change them together.
 */
const styles = StyleSheet.create({
  sheet: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingBottom: spacing.xl },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
  title: { flexShrink: 1, fontSize: 20, fontWeight: '700', color: colors.ink },
  listen: {
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.brandPrimary,
    borderRadius: radius.pill,
  },
  listenText: { fontSize: 13, fontWeight: '700', color: colors.accent },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  strong: { fontWeight: '700', color: colors.accent },
  small: { fontSize: 13, lineHeight: 19, color: colors.secondary },
  example: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderRadius: radius.input,
    backgroundColor: colors.background,
  },
  examplePicture: {
    width: 84,
    height: 84,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.brandGradientEnd,
  },
  steps: { flexDirection: 'row', gap: spacing.sm },
  step: { flex: 1, alignItems: 'center', gap: spacing.sm },
  circle: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: colors.brandSurface,
  },
  caption: { fontSize: 12, textAlign: 'center' },
  banner: {
    padding: 14,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 15,
    fontWeight: '700',
    color: '#FFFFFF',
    textAlign: 'center',
    backgroundColor: colors.accent,
  },
  app: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  appIcon: { width: 52, height: 52, borderRadius: 12 },
  appTexts: { flex: 1, gap: 2 },
  appName: { fontSize: 16, fontWeight: '700', color: colors.ink },
});
