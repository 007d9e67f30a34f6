import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { LogoPage } from './LogoPage';

/** What a shop's event goes on with, wherever its advertiser came from. */
const SHOP_EVENT = {
  mode: 'reward',
  electionMode: false,
  fromTab: 'reward',
  returnTab: 'reward',
  submitSource: 'reward_market',
};

/** The shop's logo. */
export default function LogoStep({ route }: ScreenProps<'EventAdvertiserUpdate2'>) {
  return (
    <LogoPage
      flow={useRegistrationOrchestrator(route)}
      title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_REWARD')}
      noneYet={t('RM_EVENTADVERTISERUPDATE2_EEABA2E7')}
      chosen={t('RM_EVENTADVERTISERUPDATE2_CD2267D9')}
      next={SHOP_EVENT}
    />
  );
}
