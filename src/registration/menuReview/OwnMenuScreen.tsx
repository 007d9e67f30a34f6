import type { ScreenProps } from '@/ui/navigation/route';
import MenuReviewScreen from './MenuReviewScreen';

/** The shop's menu, for an owner who changes it without registering an event. */
export default function OwnMenuScreen({ route }: ScreenProps<'MerchantKioskPreview'>) {
  const params = { ...route.params, returnTo: 'Home' } as const;
  return <MenuReviewScreen route={{ ...route, name: 'EventAdd0_5Analyze', params }} />;
}
