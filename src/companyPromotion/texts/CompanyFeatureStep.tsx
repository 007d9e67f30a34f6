import type { RegistrationForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import FeatureStep from '@/registration/steps/copy/FeatureStep';
import type { ScreenProps } from '@/ui/navigation/route';
import { companyFeatureDraft } from './companyCopy';
import { useCompanyCheck } from './useCompanyCheck';

/** Why to ask the company about its product. The text comes with its promotion, and only another one is written here. */
export default function CompanyFeatureStep({ route }: ScreenProps<'EventAdd7'>) {
  const params = readEventAddParams(route.params);
  const write = ({ productName: name }: RegistrationForm, variant: number) =>
    companyFeatureDraft({ name, description: '', sourceDomain: params.companySourceUrl }, variant);
  return <FeatureStep route={route} rules={{ write, isPrepared: false }} check={useCompanyCheck(params)} />;
}
