import type { ReactNode } from 'react';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FailedScreen } from '../startup/FailedScreen';

/** A screen that can't be drawn leaves the member on the way they came, or another try. */
export function ScreenBoundary({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const onLeave = navigation.canGoBack() ? () => navigation.goBack() : undefined;
  return (
    <ErrorBoundary
      renderFailure={(retry) => (
        <FailedScreen text={'화면을 보여 드리지 못했어요.\n다시 시도해 주세요.'} onRetry={retry} onLeave={onLeave} />
      )}
    >
      {children}
    </ErrorBoundary>
  );
}
