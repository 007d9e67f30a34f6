/*
 * Offers the kiosk's menu inside a registration step and passes a picked item to
 * `chooseKioskMenu`. The strip is told which item is chosen and where to return to, EventAdd3 with
 * the flow's parameters.
 */
import { tell } from '@/core/notice';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { KioskMenuStrip } from '../components/KioskMenuStrip';
import type { CanonicalSubject } from '../form/eventSubject';
import { NextToFill } from '../funnel/NextToFill';
import type { RegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { chooseKioskMenu } from './chooseKioskMenu';

interface OfferedMenusProps {
  flow: RegistrationOrchestrator;
  chosen: CanonicalSubject | null;
  /** Whether the menu comes into view by itself. */
  isNext?: boolean;
}

/** The kiosk's menu, of which one item becomes the event's. */
export function OfferedMenus({ flow, chosen, isNext = false }: OfferedMenusProps) {
  const choose = (item: MiniHomeMenuItem) => {
    // A text that comes back says why the item wasn't taken. The dialog isn't awaited, as nothing
    // follows it.
    const refusal = chooseKioskMenu(item);
    if (refusal) void tell('', refusal);
  };
  return (
    <NextToFill isNext={isNext}>
      <KioskMenuStrip
        returnTo="EventAdd3"
        returnParams={flow.params}
        chosenId={chosen?.subjectId}
        onApplyMenuItem={choose}
      />
    </NextToFill>
  );
}
