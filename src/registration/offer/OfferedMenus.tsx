import { tell } from '@/core/notice';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { KioskMenuStrip } from '../components/KioskMenuStrip';
import type { RegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { chooseKioskMenu } from './chooseKioskMenu';

/** The kiosk's menu, of which one item becomes the event's. */
export function OfferedMenus({ flow }: { flow: RegistrationOrchestrator }) {
  const choose = (item: MiniHomeMenuItem) => {
    const refusal = chooseKioskMenu(item);
    if (refusal) void tell('', refusal);
  };
  return <KioskMenuStrip returnTo={flow.screen} returnParams={flow.params} onApplyMenuItem={choose} />;
}
