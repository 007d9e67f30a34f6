import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { lockPasswordState } from '@/core/atoms/settings';
import { closeApp } from '@/platform/backButton';
import { color, width } from '@/ui/theme/legacy';
import { NextButton } from './BottomButtons';
import { HighlightPressable } from './HighlightPressable';
import { Layer } from './Layer';
import { PinPad } from './PinPad';
import { isSamePin, isWholePin } from './pinEntry';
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
  const hasPin = isWholePin(useAtomValue(lockPasswordState));
  const leave = () => {
    onBack();
    closeApp();
  };
  return (
    <Layer visible={isVisible} onClose={leave}>
      {hasPin ? <PinLock onPass={() => setCloseState(true)} onLogin={onLogin} /> : <LostPin onLogin={onLogin} />}
    </Layer>
  );
}

/** How long the fourth digit stays visible before the answer. */
const PAUSE = 200;

function PinLock({ onPass, onLogin }: { onPass: () => void; onLogin: () => void }) {
  const pin = useAtomValue(lockPasswordState);
  const [entry, setEntry] = useState<number[]>([]);
  const [error, setError] = useState('');
  const isFull = isWholePin(entry);

  useEffect(() => {
    if (!isFull) return;
    const isRight = isSamePin(entry, pin);
    if (isRight) setError('');
    const timer = setTimeout(() => {
      setEntry([]);
      if (isRight) onPass();
      else setError('비밀번호가 일치하지않습니다.');
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [isFull]);

  return (
    <PinPad
      prompt="비밀번호를 입력해주세요."
      entry={entry}
      error={error}
      onDigit={(digit) => setEntry((typed) => (isWholePin(typed) ? typed : [...typed, digit]))}
      onDelete={() => setEntry((typed) => (isWholePin(typed) ? typed : typed.slice(0, -1)))}
    >
      {error !== '' && (
        <HighlightPressable opacity={0.6} style={styles.forgotten} onPress={onLogin}>
          <Text style={styles.forgottenText}>비밀번호를 잊었어요 · 다시 로그인</Text>
        </HighlightPressable>
      )}
    </PinPad>
  );
}

function LostPin({ onLogin }: { onLogin: () => void }) {
  return (
    <View style={styles.lost}>
      <Text style={styles.lostTitle}>화면 잠금 비밀번호를 확인할 수 없어요</Text>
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
