/*
 * Shows the suggested slogans as cards, marks the one that the title already holds and offers to
 * have others written. It keeps no state: slogans, title and progress come from the parent, and a
 * choice or a new request goes back through the two callbacks. Which card is marked is worked out
 * anew at each render from the title, so the mark goes as soon as another title is typed.
 */
import { StyleSheet, View } from 'react-native';
import { withParticle } from '@/core/values/withParticle';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { type ElectionSloganCandidate, titleOfSlogan } from './slogans';

interface SloganPanelProps {
  /**
   * In order of rank, as the first is presented as the best. The texts have to differ, because
   * they are the keys of the cards.
   */
  slogans: readonly ElectionSloganCandidate[];
  /** The title as it stands. */
  title: string;
  /** New ones are being written. */
  isAsking: boolean;
  /**
   * Gets the slogan as it was written, not the shorter title that the card shows.
   */
  onChoose: (slogan: ElectionSloganCandidate) => void;
  onAskAgain: () => void;
}

/**
 * Places count from zero: 0 is 'AI 1순위' and 1 is '카피 2'.
 */
const badgeOf = (place: number) => (place === 0 ? 'AI 1순위' : `카피 ${place + 1}`);

/** Three slogans to choose the title from, each as the title would read. */
export function AgenticSloganSuggestionPanel({ slogans, title, isAsking, onChoose, onAskAgain }: SloganPanelProps) {
  // A slogan may be longer than the title made of it, so the shortened form is compared: '행동하는
  // 김하나, 경기도 성남시의 내일' matches the title '행동하는 김하나, 성남시의 내일'. Trimming keeps the mark while a space
  // is typed at the end.
  const isApplied = ({ text }: ElectionSloganCandidate) => titleOfSlogan(text) === title.trim();
  // The first match, or -1 for none, which leaves out the sentence about the applied title. If two
  // slogans shorten to the same title, both cards are marked but the sentence names the first.
  const applied = slogans.findIndex(isApplied);
  return (
    <View style={pageStyles.card}>
      <Text style={styles.smart}>Smart Suggest</Text>
      <Text style={pageStyles.cardTitle}>승리 카피 3선이 준비되었습니다</Text>
      <Text style={pageStyles.cardSubtitle}>
        {applied >= 0 &&
          `${withParticle(applied === 0 ? 'AI 1순위 카피' : badgeOf(applied), '이/가')} 홍보 제목에 이미 적용되었습니다. `}
        다른 문구가 필요할 때만 카드를 누르거나 다시 추천받으세요.
      </Text>
      <View style={styles.slogans}>
        {slogans.map((slogan, place) => (
          <SloganCard
            key={slogan.text}
            slogan={slogan}
            badge={badgeOf(place)}
            action={place === 0 ? '다른 카피로 변경' : '이 카피로 변경'}
            isApplied={isApplied(slogan)}
            disabled={isAsking}
            onPress={() => onChoose(slogan)}
          />
        ))}
      </View>
      <LineButton
        text={isAsking ? '분석 중…' : '다른 카피 다시 추천받기'}
        isAccent
        style={styles.again}
        disabled={isAsking}
        onPress={onAskAgain}
      />
    </View>
  );
}

interface SloganCardProps {
  slogan: ElectionSloganCandidate;
  badge: string;
  /**
   * What pressing would do; an applied card says instead that it is the present title.
   */
  action: string;
  isApplied: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * An applied card can still be pressed; only a running request disables it. The title is cut after
 * three lines on screen, while the accessibility label has all of it. The !! before expectedEffect
 * keeps an empty string from being rendered straight into the View, which React Native doesn't
 * allow outside a Text.
 */
const SloganCard = ({ slogan, badge, action, isApplied, disabled, onPress }: SloganCardProps) => (
  <HighlightPressable
    accessibilityLabel={titleOfSlogan(slogan.text)}
    aria-selected={isApplied}
    style={[pageStyles.option, isApplied && pageStyles.optionChosen]}
    opacity={0.8}
    disabled={disabled}
    onPress={onPress}
  >
    <View style={styles.head}>
      <Text style={styles.badge}>{badge}</Text>
      {isApplied && <Text style={styles.applied}>적용됨</Text>}
    </View>
    <Text numberOfLines={3} style={[pageStyles.optionTitle, isApplied && pageStyles.optionTitleChosen]}>
      {titleOfSlogan(slogan.text)}
    </Text>
    {!!slogan.expectedEffect && <Text style={pageStyles.optionText}>{slogan.expectedEffect}</Text>}
    <Text style={styles.action}>{isApplied ? '현재 홍보 제목' : action}</Text>
  </HighlightPressable>
);

/**
 * Read only when a card or the panel renders, so it can stand below both.
 */
const styles = StyleSheet.create({
  smart: { fontSize: 13, lineHeight: 19, fontWeight: '800', color: EVENT_ADD_UI.prepared },
  slogans: { gap: 10, marginTop: 16 },
  head: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 2 },
  badge: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.muted },
  applied: { fontSize: 13, lineHeight: 19, fontWeight: '800', color: EVENT_ADD_UI.primaryText },
  action: { marginTop: 6, fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  again: { marginTop: 12 },
});
