/**
 * How far a member has come: started, was at the shop, was paid. Only the server says "completed".
 */
export type RewardParticipationStatus = 'idle' | 'in_progress' | 'verified' | 'completed';

/** The server's word that the points were paid stands over whatever this phone remembers. */
export const resolveEffectiveRewardStatus = (
  isRecvPoint: boolean,
  status: RewardParticipationStatus,
): RewardParticipationStatus => (isRecvPoint ? 'completed' : status);

/** What the button says with which a member takes part in a visit event, wherever it stands. */
export function visitActionLabel(status: RewardParticipationStatus, points: number): string {
  const labels = {
    idle: `🎁 +${points}P 참여하기`,
    in_progress: '참여 진행 중',
    verified: '인증 완료 · 지급 대기',
    completed: '참여 완료',
  };
  return labels[status];
}

export interface RewardStatusUi {
  buttonLabel: string;
  /** Empty where nothing needs to be said. */
  statusLine: string;
  showParticipateButton: boolean;
  showVerifyButton: boolean;
}

/** What the benefit card says and offers. Without a place nobody can prove that they were there. */
export function resolveRewardStatusUi(
  status: RewardParticipationStatus,
  points: number,
  gpsVerifyEnabled: boolean,
): RewardStatusUi {
  const inert = { showParticipateButton: false, showVerifyButton: false };
  switch (status) {
    case 'completed':
      return { ...inert, buttonLabel: '참여 완료', statusLine: `+${points}P 지급 완료` };
    case 'verified':
      return { ...inert, buttonLabel: '방문 인증 완료', statusLine: `+${points}P 포인트 지급 대기` };
    case 'in_progress':
      return {
        ...inert,
        buttonLabel: '참여 진행 중',
        statusLine: gpsVerifyEnabled ? '매장 방문 후 아래에서 GPS 인증해 주세요' : '위치 정보 없음 — GPS 인증 불가',
        showVerifyButton: gpsVerifyEnabled,
      };
    case 'idle':
      return { ...inert, buttonLabel: '참여하기', statusLine: '', showParticipateButton: true };
  }
}
