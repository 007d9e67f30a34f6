import ReachStep from '@/registration/steps/reach/ReachStep';
import type { ScreenProps } from '@/ui/navigation/route';

/** The first step of the computer firm, whose promotion can be nothing but news. */
export default function FirmReachStep({ route }: ScreenProps<'EventAdd1'>) {
  return <ReachStep route={route} asksForKind={false} />;
}
