/*
 * Asks for the PIN that lifts the screen lock, or for a new login when no whole PIN is stored.
 * Digits gather in entry; once it is full, PinLock compares it with the stored PIN and updates the
 * misses in wrongPinsState, and a moment later it empties the entry and reports success or shows
 * an error. usePause turns the misses into a waiting time in which digits are ignored.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { lockPasswordState, wrongPinsState } from '@/core/atoms/settings';
import { resetAtom, writeAtom } from '@/core/atoms/store';
import { closeApp } from '@/platform/backButton';
import { color, width } from '@/ui/theme/legacy';
import { NextButton } from './BottomButtons';
import { HighlightPressable } from './HighlightPressable';
import { Layer } from './Layer';
import { PinPad } from './PinPad';
import { isSamePin, isWholePin } from './pinEntry';
import { pauseLeft, pauseText } from './pinPause';
import { Text } from './Text';

interface ModalPasswordProps {
  isVisible: boolean;
  setCloseState: (passed: true) => void;
  /** Brings Home to the front before the back key closes the app. */
  onBack: () => void;
  /** The only way on when the PIN is lost or forgotten: without it nothing could open the lock. */
  onLogin: () => void;
}

/** The screen lock. Its caller hides it once the right PIN has been typed. */
export function ModalPassword({ isVisible, setCloseState, onBack, onLogin }: ModalPasswordProps) {
  // No entry could match a PIN that isn't whole, so LostPin then takes the place of the pad.
  const hasPin = isWholePin(useAtomValue(lockPasswordState));
  const leave = () => {
    onBack();
    closeApp();
  };
  // Back leaves the app and doesn't lift the lock. While isLockShownState is set, Layer opens
  // nothing new outside a LockContext of true, so the caller has to provide one.
  return (
    <Layer visible={isVisible} onClose={leave}>
      {hasPin ? <PinLock onPass={() => setCloseState(true)} onLogin={onLogin} /> : <LostPin onLogin={onLogin} />}
    </Layer>
  );
}

/** How long the fourth digit stays visible before the answer. */
const SHOWN_MS = 200;

/** How long the next try has to wait, followed to its end. */
function usePause(): number {
  const wrong = useAtomValue(wrongPinsState);
  const [now, setNow] = useState(Date.now);
  const left = pauseLeft(wrong, now);
  // Ticks once a second while a pause runs. The dependency is the comparison and not left, or each
  // tick would tear the interval down and start another.
  useEffect(() => {
    if (left === 0) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [left === 0]);
  return left;
}

function PinLock({ onPass, onLogin }: { onPass: () => void; onLogin: () => void }) {
  const pin = useAtomValue(lockPasswordState);
  const [entry, setEntry] = useState<number[]>([]);
  const [error, setError] = useState('');
  const isFull = isWholePin(entry);
  const pause = usePause();
  // The pause goes first. Once it ends, the error of the last miss shows again, as nothing but the
  // right PIN clears it.
  const fault = pause > 0 ? pauseText(pause) : error;

  // Runs when entry becomes full, not at each digit. A full entry takes no digit and no deletion,
  // so it stays as it is until the timer empties it, and that readies the effect for the next try.
  useEffect(() => {
    if (!isFull) return;
    const isRight = isSamePin(entry, pin);
    if (isRight) {
      setError('');
      resetAtom(wrongPinsState);
    } else {
      // Written before the timer, so a miss counts even if the lock goes away within the 200 ms.
      writeAtom(wrongPinsState, ({ count }) => ({ count: count + 1, at: Date.now() }));
    }
    const timer = setTimeout(() => {
      setEntry([]);
      if (isRight) onPass();
      else setError('비밀번호가 일치하지 않습니다.');
    }, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isFull]);

  return (
    <PinPad
      prompt="비밀번호를 입력해주세요."
      entry={entry}
      error={fault}
      onDigit={(digit) => setEntry((typed) => (pause > 0 || isWholePin(typed) ? typed : [...typed, digit]))}
      onDelete={() => setEntry((typed) => (isWholePin(typed) ? typed : typed.slice(0, -1)))}
    >
      {fault !== '' && (
        <HighlightPressable opacity={0.6} style={styles.forgotten} onPress={onLogin}>
          <Text style={styles.forgottenText}>비밀번호를 잊었어요 · 다시 로그인</Text>
        </HighlightPressable>
      )}
    </PinPad>
  );
}

function LostPin({ onLogin }: { onLogin: () => void }) {
  // Layer is given no name here, so the heading serves as one.
  return (
    <View style={styles.lost}>
      <Text role="heading" style={styles.lostTitle}>
        화면 잠금 비밀번호를 확인할 수 없어요
      </Text>
      <Text style={styles.lostText}>안전을 위해 다시 로그인해 주세요.</Text>
      <NextButton text="다시 로그인" isAlone isActive onPress={onLogin} />
    </View>
  );
}

const styles = StyleSheet.create({
  forgotten: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16 },
  forgottenText: { fontSize: 14, fontWeight: '700', color: color.subTextColor, textDecorationLine: 'underline' },
  lost: { flex: 1, justifyContent: 'center', padding: width * 24, backgroundColor: '#FFFFFF' },
  lostTitle: { fontSize: width * 18, fontWeight: '700', color: color.defaultTextColor, textAlign: 'center' },
  lostText: {
    marginTop: width * 8,
    marginBottom: width * 24,
    fontSize: width * 14,
    color: color.subTextColor,
    textAlign: 'center',
  },
});
