/*
 * Shows the newest events in a panel that turns by itself, with the rest in a grid below.
 * useRolling holds the place and the timer and asks splitHomeRollingEvents which events belong in
 * the panel; the component draws the result and reports presses. The buttons and the timer write
 * to the same turn state, and each change of place restarts the timer. While events load, the
 * outline takes the panel's room with the same heading and styles, so the sizes of both must stay
 * in step.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { EventPageModel } from '@/event/eventRecord';
import { followFocus } from '@/platform/focus';
import { watchForeground } from '@/platform/foreground';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';
import { useScreenReader } from '@/ui/theme/useScreenReader';
import { useCardGrid } from '@/ui/workspaceKit/useCardGrid';
import { CardSkeletons } from '../CardSkeletons';
import { splitHomeRollingEvents } from './rollingEvents';

/**
 * The status text in the panel names six seconds in words, so both must change together.
 */
const TURN_MS = 6000;

/** Browsers don't shrink a text to fit. The heading is 14 times as wide as its letters, and its margins take 72. */
const headingSize = (windowWidth: number) => Math.min(24, (windowWidth - 72) / 14.2);

interface HomeRollingEventsProps {
  events: readonly EventPageModel[];
  renderCard: (event: EventPageModel) => ReactNode;
  onViewAll?: () => void;
}

/** Takes as much room as the events will, so that nothing to press moves away when they come. */
export function RollingEventsOutline() {
  // The section asks for ten events at first. With one of them in the panel nine are left for the
  // grid, which the nine skeletons match.
  return (
    <View>
      <View style={[styles.panel, styles.awaited]}>
        <PanelHeading />
        <View style={styles.progress}>
          <ActivityIndicator color="#fff" />
          <Text style={styles.statusText}>이벤트를 불러오고 있어요.</Text>
        </View>
      </View>
      <View style={styles.others}>
        <Text style={styles.othersTitle}>지금 만나는 이벤트</Text>
      </View>
      <CardSkeletons count={9} label="이벤트 불러오는 중" />
    </View>
  );
}

function PanelHeading() {
  // At a width of 375 the size is (375 - 72) / 14.2, about 21.3. From 413 on it stays at 24, and
  // from 600 on wideHeading sets 30.
  const { width } = useWindowDimensions();
  return (
    <>
      <Text style={styles.lead}>오늘의 혜택, 새로운 발견</Text>
      <Text
        accessibilityRole="header"
        adjustsFontSizeToFit
        minimumFontScale={0.65}
        // A browser doesn't shrink it: its large letters take a second line.
        numberOfLines={Platform.OS === 'web' ? 2 : 1}
        style={[styles.heading, width >= 600 ? styles.wideHeading : { fontSize: headingSize(width) }]}
      >
        여러 동네 혜택을 쉽게 만나보세요.
      </Text>
    </>
  );
}

/** One event after the other in a panel of its own, and the others below it. */
export function HomeRollingEvents({ events, renderCard, onViewAll }: HomeRollingEventsProps) {
  const grid = useCardGrid();
  const rolling = useRolling(events, grid.columns);
  const { featured, remaining, position, count, isStill, isPaused } = rolling;
  // Stands after the hooks, which have to run in the same order on every render.
  if (featured.length === 0) return null;
  // Being still outranks being paused: when reduced motion is switched on during a pause, the
  // texts say that turning is off, not that it can be resumed.
  const stillOr = (text: string, whilePaused: string, whenStill: string) =>
    isStill ? whenStill : isPaused ? whilePaused : text;
  return (
    <View>
      <View style={styles.panel} {...followFocus(rolling.hold)}>
        <PanelHeading />
        <View accessibilityLabel="최신 이벤트 한 장 보기" style={styles.slot}>
          {featured.map((event) => (
            <View key={event.rmId} style={styles.featured}>
              {renderCard(event)}
            </View>
          ))}
        </View>
        <View style={styles.status}>
          <Text style={styles.statusText}>
            {stillOr('6초마다 새로운 혜택', '원할 때 다시 재생하세요', '직접 눌러 둘러보세요')}
          </Text>
          <Text style={styles.counter}>{`${position + 1} / ${count}`}</Text>
        </View>
        <View style={styles.controls}>
          <Control
            caption="← 이전"
            label="이전 이벤트"
            disabled={count < 2}
            onPress={() => rolling.turnTo(position - 1)}
          />
          <Control
            caption={stillOr('Ⅱ 멈춤', '▶ 재생', '자동 꺼짐')}
            label={isPaused ? '이벤트 자동 넘기기 재생' : '이벤트 자동 넘기기 멈춤'}
            hint="자동 전환만 제어하며 카드 상세는 카드를 눌러 볼 수 있습니다"
            disabled={isStill}
            onPress={rolling.togglePause}
          />
          <Control
            caption="다음 →"
            label="다음 이벤트"
            disabled={count < 2}
            onPress={() => rolling.turnTo(position + 1)}
          />
        </View>
      </View>

      <View style={styles.others}>
        <Text accessibilityRole="header" style={styles.othersTitle}>
          지금 만나는 이벤트
        </Text>
        {onViewAll && (
          <HighlightPressable
            accessibilityLabel="보상마켓 이벤트 전체 보기"
            opacity={0.6}
            style={styles.viewAll}
            onPress={onViewAll}
          >
            <Text style={styles.viewAllText}>전체 보기 →</Text>
          </HighlightPressable>
        )}
      </View>
      {remaining.length === 0 && <Text style={styles.none}>다른 이벤트가 열리면 여기에 보여드릴게요.</Text>}
      <View style={grid.rows}>
        {remaining.map((event) => (
          <View key={event.rmId} style={grid.cell}>
            {renderCard(event)}
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Moves on by itself only while Home is in front, and neither reduced motion nor a screen reader is on. Whoever goes
 * through it by keyboard would lose their place.
 */
function useRolling(events: readonly EventPageModel[], cards: number) {
  const isFocused = useIsFocused();
  // Taken as true until watchForeground reports otherwise. What that call returns serves as the
  // cleanup of the effect below.
  const [isInFront, setIsInFront] = useState(true);
  const [isPaused, setIsPaused] = useState(false);
  // The setter goes out as hold and is given to followFocus, so focus in the panel can stop the
  // timer without touching the member's own pause.
  const [isHeld, hold] = useState(false);
  const isReduced = useReducedMotion();
  const isRead = useScreenReader();
  useEffect(() => watchForeground(setIsInFront), []);

  // Other events start over with the newest one.
  const list = events.map(({ rmId }) => rmId).join('|');
  // The place is stored together with the list it was set on. Events 1, 2 and 3 give '1|2|3', and
  // a new array with the same ids in the same order gives an equal text, so a mere reload doesn't
  // send the member back to the start.
  const [turn, setTurn] = useState({ list, position: 0 });
  // If turn holds '1|2|3' and event 3 goes, the list becomes '1|2' and place 0 applies in this
  // very render, with no effect needed to reset it. Should the old list return before anything has
  // turned, its old place counts again.
  const split = splitHomeRollingEvents(events, turn.list === list ? turn.position : 0, cards);
  // Accepts places just outside the range, which the split brings back: on three events -1 shows
  // the third and 3 shows the first.
  const turnTo = (position: number) => setTurn({ list, position });

  // These conditions rule out turning altogether and disable the pause button; the ones added in
  // isRunning only suspend it.
  const isStill = isReduced || isRead || split.count < 2;
  const isRunning = isFocused && isInFront && !isPaused && !isHeld && !isStill;
  // One timeout per turn instead of an interval: a change of place, by timer or by hand, clears
  // the old one and grants the next event its full six seconds. The same holds after a pause, so
  // no remaining time is carried over.
  useEffect(() => {
    if (!isRunning) return;
    // Counts on from split.position, which is already within range, so the stored number doesn't
    // grow with each round.
    const timer = setTimeout(() => setTurn({ list, position: split.position + 1 }), TURN_MS);
    return () => clearTimeout(timer);
  }, [isRunning, list, split.position]);

  return { ...split, isStill, isPaused, hold, turnTo, togglePause: () => setIsPaused(!isPaused) };
}

/**
 * The caption is what is seen, arrows and signs included; the label is what a screen reader says
 * instead.
 */
interface ControlProps {
  caption: string;
  label: string;
  hint?: string;
  disabled: boolean;
  onPress: () => void;
}

const Control = ({ caption, label, hint, disabled, onPress }: ControlProps) => (
  <HighlightPressable
    accessibilityLabel={label}
    accessibilityHint={hint}
    disabled={disabled}
    opacity={0.72}
    style={[styles.control, disabled && styles.disabled]}
    onPress={onPress}
  >
    <Text numberOfLines={1} style={styles.controlText}>
      {caption}
    </Text>
  </HighlightPressable>
);

/**
 * The 364 of awaited is the height of the panel with a one-line heading: 40 for padding, 20 for
 * the lead, 38 for the heading, 174 for the slot, 32 for the status and 60 for the controls,
 * margins included. Change one of these alone and the content below moves when the events replace
 * the outline.
 */
const styles = StyleSheet.create({
  panel: { padding: 20, borderRadius: 24, backgroundColor: '#171A2B' },
  awaited: { minHeight: 364 },
  progress: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  lead: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: QUILLORA_TOKENS.colors.brandTint },
  heading: { marginTop: 4, lineHeight: 34, fontWeight: '800', letterSpacing: -0.6, color: '#fff' },
  wideHeading: { fontSize: 30, lineHeight: 42 },
  // As tall as the tallest card, so that nothing below moves when the events change.
  slot: { flexDirection: 'row', gap: 12, minHeight: 158, marginTop: 16 },
  featured: { flex: 1 },
  status: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 12 },
  statusText: { fontSize: 14, lineHeight: 20, color: '#C9CDDC' },
  counter: { fontSize: 14, lineHeight: 20, fontWeight: '700', fontVariant: ['tabular-nums'], color: '#fff' },
  controls: { flexDirection: 'row', gap: 8, marginTop: 12 },
  control: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    borderRadius: 14,
    backgroundColor: '#2B3047',
  },
  disabled: { opacity: 0.45 },
  controlText: { fontSize: 15, lineHeight: 20, fontWeight: '700', color: '#fff' },
  // In large letters the way to all of them goes beneath.
  others: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', minHeight: 48, marginTop: 16 },
  othersTitle: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: RM_PREMIUM.textPrimary },
  viewAll: { justifyContent: 'center', minHeight: 48, marginLeft: 'auto' },
  viewAllText: { fontSize: 15, lineHeight: 20, fontWeight: '700', color: QUILLORA_TOKENS.colors.accentText },
  none: { paddingVertical: 12, fontSize: 15, lineHeight: 22, color: RM_PREMIUM.textSecondary },
});
