import { readEventAddParams } from '@/eventForm/routeParams';
import IntroductionStep from '@/registration/steps/copy/IntroductionStep';
import type { ScreenProps } from '@/ui/navigation/route';
import { useCompanyCheck } from './useCompanyCheck';

/** Only the company itself can write another introduction. */
const nothing = () => '';

export default function CompanyIntroductionStep({ route }: ScreenProps<'EventAdd8'>) {
  return <IntroductionStep route={route} write={nothing} check={useCompanyCheck(readEventAddParams(route.params))} />;
}
