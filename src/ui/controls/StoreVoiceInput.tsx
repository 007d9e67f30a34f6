import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { microphone } from '@/platform/microphone';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { Text } from './Text';

interface StoreVoiceInputProps {
  /** What is asked for, as a noun. */
  label: string;
  example: string;
  /** Gets the text that the member has chosen among those that were heard. */
  onApply: (text: string) => void;
  disabled?: boolean;
}

const PATIENCE_MS = 30_000;
const FAILED = '인식하지 못했어요. 마이크 권한을 확인하고 다시 말하거나 키보드로 입력하세요.';

/** Lets a member say what a field beside it asks for. Where the app can't listen, the keyboard does: it shows nothing. */
export function StoreVoiceInput(props: StoreVoiceInputProps) {
  return microphone.recognize && <VoiceInput {...props} recognize={microphone.recognize} />;
}

type Recognize = NonNullable<typeof microphone.recognize>;

function VoiceInput({
  label,
  example,
  onApply,
  disabled = false,
  recognize,
}: StoreVoiceInputProps & { recognize: Recognize }) {
  const [isListening, setIsListening] = useState(false);
  const [heard, setHeard] = useState<string[]>([]);
  const [status, setStatus] = useState('');
  const stop = useRef<(() => void) | null>(null);
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
      stop.current?.();
    };
  }, []);

  const listen = async () => {
    if (stop.current) return;
    setIsListening(true);
    setHeard([]);
    setStatus(`${label}을 천천히 말해 주세요. 예: ${example}`);
    const recognition = recognize(() => {});
    stop.current = recognition.stop;
    const timer = setTimeout(recognition.stop, PATIENCE_MS);
    const versions = await recognition.heard.catch(() => []);
    clearTimeout(timer);
    stop.current = null;
    if (!isShown.current) return;
    setIsListening(false);
    setHeard(versions);
    setStatus(versions.length > 0 ? '맞게 들었나요? 아래 내용을 눌러 입력하세요.' : FAILED);
  };
  const end = (outcome: string) => {
    setHeard([]);
    setStatus(outcome);
  };

  return (
    <View style={styles.column}>
      <HighlightPressable
        accessibilityLabel={`${label} 음성 입력`}
        disabled={disabled || isListening}
        opacity={0.7}
        style={[styles.button, disabled && styles.disabled]}
        onPress={() => void listen()}
      >
        <Text style={styles.buttonText}>{isListening ? '듣고 있어요…' : `🎙 ${label} 말로 입력`}</Text>
      </HighlightPressable>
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
          style={[styles.button, styles.heard]}
          onPress={() => {
            onApply(text);
            end('입력했어요. 내용을 확인한 뒤 저장해 주세요.');
          }}
        >
          <Text style={styles.heardText}>{text}</Text>
        </HighlightPressable>
      ))}
      {heard.length > 0 && (
        <HighlightPressable
          opacity={0.7}
          style={styles.button}
          onPress={() => end('기존 입력은 그대로예요. 다시 말할 수 있어요.')}
        >
          <Text style={styles.buttonText}>이 결과 사용 안 하기</Text>
        </HighlightPressable>
      )}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  column: { gap: spacing.sm },
  button: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  disabled: { opacity: 0.5 },
  buttonText: { fontSize: 16, lineHeight: 23, fontWeight: '700', textAlign: 'center', color: colors.ink },
  status: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  heard: { backgroundColor: colors.infoSurface },
  heardText: { fontSize: 16, lineHeight: 23, color: colors.ink },
});
