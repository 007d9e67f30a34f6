/*
 * Ready-made cards for a screen that can't show its content yet; they hold no state, so the screen
 * decides when each appears and what a retry does.
 */
import { PrimaryCTA } from '../workspaceKit/PrimaryCTA';
import { StateCard } from '../workspaceKit/states';

export function LoadingState({ label = '불러오는 중' }: { label?: string }) {
  return <StateCard title={label} />;
}

export function OfflineState({ onRetry }: { onRetry: () => void }) {
  return (
    <StateCard title="연결을 확인해 주세요">
      <PrimaryCTA secondary icon="refresh" label="다시 시도" onPress={onRetry} />
    </StateCard>
  );
}

export function UnauthorizedState() {
  return <StateCard title="권한 확인이 필요해요" description="서버에서 광고주 권한을 확인한 뒤 다시 시도해 주세요." />;
}
