import { useState } from 'react';
import { View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { keepsDrafts } from '@/core/config/abilities';
import { useAskOnReturn, useLoader } from '@/core/loading';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { loadOwnDraft, persistChanges } from './ownedDraft';
import { restoreDraft, resumeDraft } from './resumeDraft';
import { restoreFailure, verifyOwnDraft } from './verifyOwnDraft';

const IDLE = '이 기기에 저장된 내 초안을 확인해 작성 화면으로 복구해요. 서버 원본 사진을 다시 채우지 않아요.';
const CHECKING = '소유 계정·저장본·연결된 서버 자료를 확인하고 있어요.';
const READY = '저장본과 복구 화면이 일치해요.';

/** Brings the member's saved draft back, once its sources are proven. Only where one waits, and the server can prove them. */
export function OwnedEventDraftRestore({ isRegistering = false }: { isRegistering?: boolean }) {
  const ownerId = useAtomValue(idState);
  return keepsDrafts && ownerId ? <WaitingDraft key={ownerId} {...{ ownerId, isRegistering }} /> : null;
}

function WaitingDraft({ ownerId, isRegistering }: { ownerId: MemberId; isRegistering: boolean }) {
  const [isWaiting, setIsWaiting] = useState(false);
  const loader = useLoader<boolean>(setIsWaiting);
  useAskOnReturn('draft', () => {
    // A registration in hand is its own draft: nothing of it waits.
    const isInHand = isRegistering && readForm().draftId !== '';
    void loader.load('', async () => !isInHand && (await loadOwnDraft().catch(() => null)) !== null);
  });
  return isWaiting && <RestoreCard {...{ ownerId, isRegistering }} />;
}

function RestoreCard({ ownerId, isRegistering }: { ownerId: MemberId; isRegistering: boolean }) {
  const navigation = useNavigation();
  const [status, setStatus] = useState(IDLE);
  const isChecking = status === CHECKING;
  const loader = useLoader<Awaited<ReturnType<typeof verifyOwnDraft>> | string>((found) => {
    if (typeof found === 'string') {
      console.warn('[EVENT_DRAFT]', found);
      return setStatus(`복구를 확인하지 못했어요 (${restoreFailure(found)}). 저장본은 변경하지 않았어요.`);
    }
    const { params, proof, verifiedFields } = found;
    const ownedDraftRestoreProof = { ...proof, formReadbackVerified: true, verifiedFields };
    const origin = { ...params, ownedDraftRestoreProof };
    setStatus(READY);
    if (isRegistering) navigation.navigate(...restoreDraft(found, origin));
    else resumeDraft(navigation, found, origin);
  });
  const restore = () => {
    setStatus(CHECKING);
    // What was chosen a moment ago isn't in the draft yet.
    const verify = async () => {
      await persistChanges(readEventAddParams(), 'at_EventAdd5');
      return verifyOwnDraft(ownerId);
    };
    void loader.load('', () => verify().catch(messageOf));
  };

  return (
    <View style={pageStyles.card}>
      <Text style={pageStyles.cardTitle}>현재 계정의 저장 초안</Text>
      <Text role="status" aria-live="polite" style={pageStyles.cardSubtitle}>
        {status}
      </Text>
      <LineButton text="저장 초안 복구·검증" style={{ marginTop: 12 }} disabled={isChecking} onPress={restore} />
    </View>
  );
}
