import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

/** Back from the company's board to the event page that comes before it. */
export const rewardKioskBackParams = (params: EventAddRouteParams = {}): EventAddRouteParams => ({
  ...params,
  preview: true,
  eventAddStage: 10,
  eventAdd9PreviewCompleted: false,
  autoSubmit: false,
  isGoback: true,
});

interface Application {
  /** The advertiser has said in so many words that they apply. */
  confirmed: boolean;
  /** The products are those that the company's own board shows. */
  sourceVerified: boolean;
}

/** With these the last step sends the promotion at once. */
export function finalEventApplicationParams(
  params: EventAddRouteParams,
  { confirmed, sourceVerified }: Application,
): EventAddRouteParams {
  if (!confirmed || !sourceVerified) throw new Error('ADVERTISER_CONFIRMATION_REQUIRED');
  return {
    ...params,
    workflowMode: 'advertiser_submission',
    autoSubmit: true,
    isGoback: false,
  };
}
