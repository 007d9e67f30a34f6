import type { AppRoutes } from '@/ui/navigation/route';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { readEventAddParams } from '../funnel/routeParams';
import { collectEventAddPreviewPayloadFromAtoms } from './previewData';

/** Shows the registration as the event page that members will see, over the step that asks for it. */
export function openPreview(navigation: Navigation, params: Partial<AppRoutes['EventPage']> = {}): void {
  // A second tap while the first one is opening it.
  if (!navigation.isFocused()) return;
  const previewData = collectEventAddPreviewPayloadFromAtoms();
  const { electionFixedQuiz, electionQuizCtaLabel } = previewData;
  navigation.push('EventPage', {
    ...readEventAddParams(params),
    preview: true,
    previewData,
    electionFixedQuiz,
    electionQuizCtaLabel,
    autoSubmit: false,
  });
}
