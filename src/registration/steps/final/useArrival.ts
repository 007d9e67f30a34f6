import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import type { RegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';

const DONE = {
  isGoback: false,
  eventAdd9PreviewCompleted: false,
  autoSubmit: false,
  isBeingCorrected: false,
  hybridAutoPreview: false,
} satisfies EventAddRouteParams;

/** What the last step is asked to do when it opens, or when another page leads back to it. */
type Errands = Pick<EventAddRouteParams, keyof typeof DONE>;

/** Each errand holds for one arrival: the next one must not decide or register by itself. */
export function useArrival({ params, syncParams }: RegistrationOrchestrator, run: (errands: Errands) => void): void {
  useWhileInFront(() => {
    const isAsked = Object.keys(DONE).some((errand) => params[errand as keyof Errands]);
    if (isAsked) syncParams(DONE);
    run(params);
  });
}
