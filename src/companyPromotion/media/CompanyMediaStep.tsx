import { readEventAddParams } from '@/eventForm/routeParams';
import MediaStep from '@/registration/steps/media/MediaStep';
import type { ScreenProps } from '@/ui/navigation/route';
import { useCompanyMedia } from './useCompanyMedia';

/** The pictures of a company promotion, which are made for it. */
export default function CompanyMediaStep({ route }: ScreenProps<'EventAdd4'>) {
  return <MediaStep route={route} made={useCompanyMedia(readEventAddParams(route.params))} />;
}
