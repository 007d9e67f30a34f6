import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MemberId } from '@/core/records/member';
import { prepareNaturalKoreanSpeech } from '@/core/speech/speak';
import { speech } from '@/platform/speech';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SwitchRow } from '@/ui/controls/SwitchRow';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { CHANNELS, type MerchantArrivalEntry } from './arrivalInbox';
import { type ArrivalView, followArrivals } from './followArrivals';
import type { MerchantOperationsAdapter } from './operations';

const CONNECTIONS: Record<ArrivalView['connection'], string> = {
  connected: '접수 알림 연결됨',
  connecting: '알림 연결 확인 중',
  unconfigured: '실시간 접수 서버 미연결 · 실제 접수 알림은 비활성 상태입니다.',
  disconnected: '연결 끊김 · 알림 수신을 보장할 수 없습니다.',
};

const NOTHING_YET: ArrivalView = { unread: [], connection: 'unconfigured', message: '' };

/** The card shows the oldest; the title counts them all. */
const SHOWN = 10;

/** A phone may speak all the same, so the words are said in any case. */
async function voiceWarning(): Promise<string> {
  const voice = await prepareNaturalKoreanSpeech();
  return voice ? '' : '한국어 음성을 찾지 못했어요. 들리지 않으면 기기의 음성 설정을 확인해 주세요.';
}

interface MerchantArrivalAlertsProps {
  ownerId: MemberId;
  adapter?: MerchantOperationsAdapter;
  /** Opens the orders themselves. */
  onOpen: () => void;
}

/** Tells a merchant of new orders and reservations. */
export function MerchantArrivalAlerts({ ownerId, adapter, onOpen }: MerchantArrivalAlertsProps) {
  const [{ unread, connection, message }, setView] = useState(NOTHING_YET);
  const [isVoiceOn, setIsVoiceOn] = useState(true);
  const voice = useRef(true);
  const following = useRef<ReturnType<typeof followArrivals>>(null);
  const show = (change: Partial<ArrivalView>) => setView((view) => ({ ...view, ...change }));

  useEffect(() => {
    setView(NOTHING_YET);
    const subscribe = adapter?.subscribeArrivals;
    if (!ownerId || !subscribe) return;
    const current = followArrivals({ ownerId, subscribe, isVoiceOn: () => voice.current, show });
    following.current = current;
    return () => {
      following.current = null;
      current.end();
    };
  }, [ownerId, adapter]);

  const switchVoice = (isOn: boolean) => {
    voice.current = isOn;
    setIsVoiceOn(isOn);
  };

  const tryVoice = async () => {
    const fail = () => show({ message: '알림 음성 시험 실패' });
    try {
      if (await speech.isSpeaking()) return show({ message: '현재 음성 종료 후 다시 시험하세요.' });
      show({ message: await voiceWarning() });
      speech.speak('알림 시험입니다. 주문 왔어요. 예약 왔어요.', { language: 'ko-KR', onError: fail });
    } catch {
      fail();
    }
  };

  return (
    <SurfaceCard style={unread.length > 0 && styles.waiting}>
      <View>
        <Text aria-live="polite" style={styles.title}>
          접수 알림 · {unread.length}건 미확인
        </Text>
        <Text style={styles.text}>{CONNECTIONS[connection]}</Text>
      </View>
      <SwitchRow label="새 음성 알림" value={isVoiceOn} onChange={switchVoice}>
        <Text style={styles.voiceText}>새 음성 알림 {isVoiceOn ? '켜짐' : '꺼짐'}</Text>
      </SwitchRow>
      <PrimaryCTA secondary icon="volume-up" label="알림 음성 시험" onPress={tryVoice} />
      {unread.slice(0, SHOWN).map((entry) => (
        <ArrivalRow
          key={entry.key}
          entry={entry}
          onOpen={onOpen}
          onRead={() => following.current?.acknowledge(entry.key)}
        />
      ))}
      <Text style={styles.note}>
        읽음은 주문·예약 확정이 아닙니다. 전화·문자·이메일은 서버 접수 연동이 필요하며, 앱 종료·백그라운드 푸시는 아직
        미연결입니다.
      </Text>
      {message !== '' && (
        <Text aria-live="polite" style={styles.message}>
          {message}
        </Text>
      )}
    </SurfaceCard>
  );
}

interface ArrivalRowProps {
  entry: MerchantArrivalEntry;
  onOpen: () => void;
  onRead: () => void;
}

function ArrivalRow({ entry, onOpen, onRead }: ArrivalRowProps) {
  return (
    <View style={styles.row}>
      <HighlightPressable opacity={0.6} style={styles.arrival} onPress={onOpen}>
        <Text style={styles.arrivalText}>{`${entry.label} · ${CHANNELS[entry.channel]}`}</Text>
      </HighlightPressable>
      <HighlightPressable opacity={0.6} style={styles.read} onPress={onRead}>
        <Text style={styles.readText}>알림 읽음</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;
const ACCENT = colors.accentText;

const styles = StyleSheet.create({
  waiting: { borderColor: ACCENT, backgroundColor: colors.brandSurface },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { marginTop: 4, fontSize: 14, lineHeight: 21, color: colors.secondary },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  arrival: {
    flex: 1,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: spacing.md,
    borderRadius: 14,
    backgroundColor: colors.surface,
  },
  arrivalText: { fontSize: 15, fontWeight: '700', color: colors.ink },
  read: { justifyContent: 'center', minHeight: 48, paddingHorizontal: spacing.sm },
  readText: { fontSize: 14, fontWeight: '700', color: ACCENT },
  voiceText: { fontSize: 15, fontWeight: '700', color: colors.ink },
  note: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  message: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: ACCENT },
});
