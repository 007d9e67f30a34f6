import type { ReactNode } from 'react';
import { logAdvertiserFunnelEvent } from '@/advertiser/logAdvertiserFunnelEvent';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { AppRoutes } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { StepFrame } from '../../frame/StepFrame';
import { flushRegistrationDraftBeforeNav, returnToPreview } from '../../funnel/stepMoves';
import type { RegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { PaymentBanner } from './PaymentBanner';

interface AdvertiserDetailsFrameProps {
  flow: RegistrationOrchestrator;
  /** What this page was opened with. The registration's parameters keep the purchase, and would thank for it again. */
  params: AppRoutes['EventAdvertiserUpdate1'];
  title: string;
  question: string;
  obstacle: string;
  children: ReactNode;
}

/** The page that asks who runs the event, whether a shop or a candidate: its thanks for a purchase, and its way on. */
export function AdvertiserDetailsFrame({ flow, params, children, ...frame }: AdvertiserDetailsFrameProps) {
  const navigation = useNavigation();
  const { fromPaymentComplete = false, paidAmount } = params ?? {};
  const log = (event: string) => logAdvertiserFunnelEvent(event, { fromPaymentComplete, paidAmount });
  useWhileInFront(() => log('advertiser_register_step1_view'));

  const goOn = async () => {
    log('advertiser_register_submit_attempt');
    if (await returnToPreview(navigation, flow.params)) return;
    const kept = await flushRegistrationDraftBeforeNav(flow.params, 'next_EventAdvertiserUpdate1');
    if (!kept) return;
    log('advertiser_register_submit_success');
    navigation.navigate('EventAdvertiserUpdate2', kept);
  };
  return (
    <StepFrame {...frame} flow={flow} onNext={goOn} showExecutivePreview={false}>
      {fromPaymentComplete && (
        <>
          <PaymentBanner paidAmount={paidAmount} />
          <Text style={pageStyles.hint}>{t('RM_EVENTADVERTISERUPDATE1_JSX_C2272454')}</Text>
        </>
      )}
      {children}
    </StepFrame>
  );
}
