/*
 * Gives the shared logo page its election wording and the candidate flow built from the route, and
 * passes that flow's params on as what the next step starts with.
 */
import { LogoPage } from '@/registration/steps/shop/LogoPage';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useCandidateFlow } from './useCandidateFlow';

/** The picture by which voters know the candidate. */
export default function CandidateImageStep({ route }: ScreenProps<'EventAdvertiserUpdate2'>) {
  const flow = useCandidateFlow(route);
  return (
    <LogoPage
      flow={flow}
      title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_ELECTION')}
      noneYet={t('RM_EVENTADVERTISERUPDATE2_AF7C630F')}
      chosen={t('RM_EVENTADVERTISERUPDATE2_404B39CF')}
      next={flow.params}
    />
  );
}
