import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { callServer } from '@/core/http/callServer';
import { messageOf } from '@/core/values/messageOf';
import { writeForm } from '@/eventForm/formFields';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import type { RegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { FIRM_REACH } from '../company/companyPromotionDraft';
import { isQzCompanyPromotion } from '../company/firmPromotion';
import { type CompanyStep1Choice, decidesStep1, runCompanyStep1Assistant } from './companyStep1';

const PREPARING = '회사 소개에 맞는 선택을 준비하고 있어요.';
const DECIDED = '선택을 바꿀 수 있어요. 하단 다음 버튼으로 계속하세요.';

/** What the member reads; the codes are for engineers, who find them in the log. */
const REASONS: Partial<Record<string, string>> = {
  TEST_REQUIRED: '아직 지원하지 않는 기능',
  OWNED_ADVERTISER_REQUIRED: '광고주 등록을 확인하지 못함',
};

function failureText(error: unknown): string {
  const code = messageOf(error);
  console.warn('[COMPANY_STEP1]', code);
  return `자동 준비를 마치지 못했어요 (${REASONS[code] ?? '인터넷 연결 확인 필요'}). 기존 초안은 유지됩니다.`;
}

function apply({ eventKind, communityType, eventCategory, eventLocationShowRange }: CompanyStep1Choice): void {
  writeForm({ eventKind, communityType, category: eventCategory, locationShowRange: eventLocationShowRange });
}

interface CompanyStep1AssistantProps {
  flow: RegistrationOrchestrator;
  /** Shows what there is to choose from. */
  onEdit: () => void;
}

/** Answers the first step for the owner of the computer firm, once, and leads on. They can choose by themself instead. */
export function CompanyStep1Assistant({ flow, onEdit }: CompanyStep1AssistantProps) {
  const ownerId = useAtomValue(idState);
  const token = useAtomValue(tokenState);
  const isFocused = useIsFocused();
  const hasStarted = useRef(false);
  const [status, setStatus] = useState(PREPARING);
  const { params } = flow;

  const run = useEffectEvent(async (isCurrent: () => boolean) => {
    hasStarted.current = true;
    try {
      await runCompanyStep1Assistant({
        ...{ params, ownerId, token, apply, isCurrent },
        ...FIRM_REACH,
        readProfile: () => callServer('isSignAdvertiser', { myId: ownerId }),
        advance: (choice) => flow.goNext({ ...choice }),
      });
      setStatus(DECIDED);
    } catch (error) {
      setStatus(isCurrent() ? failureText(error) : DECIDED);
    }
  });
  const mayRun = isFocused && Boolean(ownerId && token) && decidesStep1(params);
  useEffect(() => {
    if (!mayRun || hasStarted.current) return;
    let isCurrent = true;
    void run(() => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [mayRun, ownerId]);

  const edit = () => {
    flow.syncParams({ companyStep1Manual: true });
    onEdit();
  };
  if (!isQzCompanyPromotion(params)) return null;
  return (
    <View style={[pageStyles.card, styles.card]}>
      <Text style={pageStyles.cardTitle}>DI zav 회사 소개로 준비했어요</Text>
      <Text style={styles.text}>{'일반 이벤트 · 회사 소식 · 전국 소개\n컴퓨터 OEM·ODM 분야 · 아직 비공개'}</Text>
      <Text role="status" aria-live="polite" style={styles.status}>
        {decidesStep1(params) ? status : DECIDED}
      </Text>
      <HighlightPressable style={styles.button} opacity={0.6} onPress={edit}>
        <Text style={styles.buttonText}>선택 바꾸기</Text>
      </HighlightPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, borderColor: EVENT_ADD_UI.primary, backgroundColor: EVENT_ADD_UI.primarySurface },
  text: { fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.text },
  status: { fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  button: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center', paddingRight: 16 },
  buttonText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
