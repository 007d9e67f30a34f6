import { introducesCompany } from '@/eventForm/introducesCompany';
import { readEventAddParams } from '@/eventForm/routeParams';
import type { AppRoutes } from '@/ui/navigation/route';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { collectEventAddPreviewPayloadFromAtoms } from './previewData';

/**
 * Shows the registration as the event page that members will see, over the step that asks for it. What a company
 * shows after that is the board of its products, from which it applies.
 */
export function openPreview(navigation: Navigation, params: Partial<AppRoutes['EventPage']> = {}): void {
  // A second tap while the first one is opening it.
  if (!navigation.isFocused()) return;
  const registration = readEventAddParams(params);
  if (introducesCompany(registration) && params.eventAddStage === 11) {
    navigation.push('CompanyRewardKiosk', registration);
    return;
  }
  const previewData = collectEventAddPreviewPayloadFromAtoms();
  const { electionFixedQuiz, electionQuizCtaLabel } = previewData;
  navigation.push('EventPage', {
    ...registration,
    preview: true,
    previewData,
    electionFixedQuiz,
    electionQuizCtaLabel,
    autoSubmit: false,
  });
}
