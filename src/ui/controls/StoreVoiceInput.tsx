/*
 * Listens when the member presses the button, offers what was heard as a list of choices, and
 * hands on only the one that is pressed. One turn runs at a time, held in a ref by its abort
 * controller; leaving the page aborts it. Each turn ends in a status line, whether it brought
 * texts, was cancelled or failed.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { recognizeMenuKeywords } from '@/core/speech/voiceKeywords';
import { messageOf } from '@/core/values/messageOf';
import { microphone } from '@/platform/microphone';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { LineButton } from './LineButton';
import { Text } from './Text';

interface StoreVoiceInputProps {
  /** What is asked for, as a noun. */
  label: string;
  example: string;
  /** Gets the text that the member has chosen among those that were heard. */
  onApply: (text: string) => void;
  /**
   * Blocks the start button and the choices; it doesn't end a turn that is under way, and the
   * texts can still be turned down.
   */
  disabled?: boolean;
}

const FAILED = '인식하지 못했어요. 마이크 권한을 확인하고 다시 말하거나 키보드로 입력하세요.';
const CANCELLED = '취소했어요. 기존 입력은 그대로예요.';

/** Lets a member say what a field beside it asks for. Where the app can't listen, the keyboard does: it shows nothing. */
export const StoreVoiceInput = (props: StoreVoiceInputProps) => microphone.recognize && <VoiceInput {...props} />;

function VoiceInput({ label, example, onApply, disabled = false }: StoreVoiceInputProps) {
  const [isListening, setIsListening] = useState(false);
  const [heard, setHeard] = useState<string[]>([]);
  const [status, setStatus] = useState('');
  // A ref rather than state, so that a second press sees the running turn at once, before anything
  // is drawn again.
  const underWay = useRef<AbortController | null>(null);
  // Reads the ref only when the component goes, so it aborts the turn of that moment, if there is
  // one.
  useEffect(() => () => underWay.current?.abort(), []);

  const listen = async () => {
    if (underWay.current) return;
    const turn = new AbortController();
    underWay.current = turn;
    setIsListening(true);
    // Takes the choices of the last turn away, so that none of them can be picked while a new one
    // listens.
    setHeard([]);
    setStatus(`${label}을 천천히 말해 주세요. 예: ${example}`);
    // Stays empty when listening fails, so that no choices are drawn below the message.
    let versions: string[] = [];
    let outcome = '맞게 들었나요? 아래 내용을 눌러 입력하세요.';
    try {
      versions = await recognizeMenuKeywords({ signal: turn.signal, prompt: `${label}을 말씀해 주세요` });
    } catch (error) {
      // A cancelled turn is told apart by its message alone; every other error gets the text about
      // the microphone's permission.
      outcome = messageOf(error) === 'VOICE_CANCELLED' ? CANCELLED : FAILED;
    }
    // Cleared after success and failure alike, or the check at the top would refuse every later
    // press.
    underWay.current = null;
    // Only leaving the page aborts a turn here, so there is nothing left to update.
    if (turn.signal.aborted) return;
    setIsListening(false);
    setHeard(versions);
    setStatus(outcome);
  };
  // Ends the choosing, with or without a pick: all choices go at once, so one turn hands on one
  // text at most.
  const end = (outcome: string) => {
    setHeard([]);
    setStatus(outcome);
  };

  return (
    <View style={styles.column}>
      <LineButton
        text={isListening ? '듣고 있어요…' : `🎙 ${label} 말로 입력`}
        accessibilityLabel={`${label} 음성 입력`}
        aria-busy={isListening}
        disabled={disabled}
        onPress={() => void listen()}
      />
      {status !== '' && (
        <Text aria-live="polite" style={styles.status}>
          {status}
        </Text>
      )}
      {heard.map((text) => (
        <HighlightPressable
          key={text}
          disabled={disabled}
          opacity={0.7}
          style={styles.heard}
          onPress={() => {
            onApply(text);
            end('입력했어요. 내용을 확인한 뒤 저장해 주세요.');
          }}
        >
          <Text style={styles.heardText}>{text}</Text>
        </HighlightPressable>
      ))}
      {heard.length > 0 && (
        <LineButton text="이 결과 사용 안 하기" onPress={() => end('기존 입력은 그대로예요. 다시 말할 수 있어요.')} />
      )}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  column: { gap: spacing.sm },
  status: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  heard: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.infoSurface,
  },
  heardText: { fontSize: 16, lineHeight: 23, color: colors.ink },
});
