import { NextToFill } from '@/eventForm/components/NextToFill';
import type { CanonicalSubject } from '@/eventForm/eventSubject';
import type { MenuStep } from '@/ui/navigation/eventAddRouteParams';
import type { RegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { pressDish } from '../title/pressDish';
import { KioskMenuStrip } from './KioskMenuStrip';

interface OfferedMenusProps {
  flow: RegistrationOrchestrator;
  /** The step that shows them: whoever changes the menu comes back to it. */
  returnTo: MenuStep;
  chosen: CanonicalSubject | null;
  /** Whether the menu comes into view by itself. */
  isNext?: boolean;
}

/** The kiosk's menu, of which one item becomes the event's. */
export function OfferedMenus({ flow, returnTo, chosen, isNext = false }: OfferedMenusProps) {
  return (
    <NextToFill isNext={isNext}>
      <KioskMenuStrip
        returnTo={returnTo}
        returnParams={flow.params}
        chosenId={chosen?.subjectId}
        onApplyMenuItem={pressDish}
      />
    </NextToFill>
  );
}
