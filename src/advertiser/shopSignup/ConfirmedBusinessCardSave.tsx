import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomState, useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import type { MemberId } from '@/core/records/member';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import {
  type ConfirmedBusinessCardDraft,
  confirmedBusinessCardState,
  saveConfirmedBusinessCard,
  valuesOfConfirmedCard,
} from './confirmedCard';
import type { ReviewValues } from './review';
import { registrationStyles } from './styles';

interface ConfirmedCardPanelProps {
  onSaved: (values: ReviewValues) => void;
  onContinue: () => void;
}

/** Registers a card that was confirmed before. Shows only while there is one, or right after it was saved. */
export function ConfirmedBusinessCardSave({ onSaved, onContinue }: ConfirmedCardPanelProps) {
  const myId = useAtomValue(idState);
  const [card, setCard] = useAtomState(confirmedBusinessCardState);
  const [status, setStatus] = useState('');
  const [savedFor, setSavedFor] = useState<MemberId | null>(null);
  const [save, isBusy] = useOnceAtATime(async (confirmed: ConfirmedBusinessCardDraft) => {
    setStatus('저장·재조회 중…');
    const { ok } = await saveConfirmedBusinessCard(confirmed);
    if (!ok) return setStatus('저장 또는 재조회에 실패했습니다. 확정 입력은 보존했습니다.');
    onSaved(valuesOfConfirmedCard(confirmed));
    setSavedFor(myId);
    setCard(null);
  });

  if (!card) {
    if (savedFor === null || savedFor !== myId) return null;
    return (
      <View style={[registrationStyles.card, styles.panel]}>
        <Text style={registrationStyles.note}>
          광고주 정보 저장·재조회 완료. 이벤트는 비공개 검수 상태로 작성합니다.
        </Text>
        <PrimaryCTA label="이벤트 작성 계속" onPress={onContinue} />
      </View>
    );
  }

  return (
    <View style={[registrationStyles.card, styles.panel]}>
      <Text role="heading" aria-level={2} style={styles.heading}>
        명함에서 확정한 광고주 정보
      </Text>
      <Text style={registrationStyles.note}>{`${card.companyName}\n${card.address}`}</Text>
      <Text style={registrationStyles.note}>
        본인인증 이름·전화번호는 변경하지 않습니다. 저장은 공개 승인이 아닙니다.
      </Text>
      <PrimaryCTA label="확정 정보 저장·재조회" icon="check" disabled={isBusy} onPress={() => save(card)} />
      <Text aria-live="polite" style={registrationStyles.note}>
        {status}
      </Text>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  panel: { gap: spacing.sm, paddingVertical: spacing.lg },
  heading: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.ink },
});
