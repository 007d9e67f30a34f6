/*
 * Sends a prepared payment as a form to the second gateway's page and watches where that page
 * wants to go. The route brings the payment's fields, shared state the package name and member id,
 * and hectoForm joins them. Two agreed addresses end the visit: one goes back, the other goes
 * Home.
 */
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { SECOND_GATEWAY } from '@/core/config/payment';
import { GatewayPage } from '@/platform/gatewayPage';
import { schemeOf } from '@/platform/linkScheme';
import { MissingPage } from '@/ui/controls/MissingPage';
import { WebPageFrame } from '@/ui/controls/WebPageFrame';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { advertiserBalanceState } from '../packages/chosenPackage';
import { CANCEL_PAGE, hectoForm, NEXT_PAGE } from './hectoForm';
import { PaymentNotice } from './PaymentNotice';

/** Pays on the second gateway's own page. Nothing in the app opens it until the service prepares such payments. */
export default function PaymentHectoScreen({ route: { params } }: ScreenProps<'PaymentHecto'>) {
  const navigation = useNavigation();
  const chosen = useAtomValue(advertiserBalanceState);
  const myId = useAtomValue(idState);
  // This return stands below the hooks because React needs them to run in the same order on each
  // render.
  if (!SECOND_GATEWAY || !params?.method) return <PaymentNotice message="결제 방식을 다시 선택해 주세요." />;

  // The agreed addresses must match exactly. They are answered with false, as the app navigates
  // instead, and of the rest only http and https get true.
  const follow = (address: string) => {
    if (address === CANCEL_PAGE) navigation.goBack();
    else if (address === NEXT_PAGE) navigation.navigate('Home');
    else return /^https?$/.test(schemeOf(address));
    return false;
  };
  return (
    <WebPageFrame>
      <GatewayPage
        address={`${SECOND_GATEWAY}/${encodeURIComponent(params.method)}/main.do`}
        form={hectoForm(params, chosen ? chosen.name : '', myId)}
        onMove={follow}
        onMessage={() => {}}
        renderMissing={(again) => <MissingPage onRetry={again} />}
      />
    </WebPageFrame>
  );
}
