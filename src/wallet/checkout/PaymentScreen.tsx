/*
 * Takes a chosen package through the gateway's checkout page to an ending. PaymentScreen checks
 * the choice, and Checkout builds the payment once, loads the page and listens on two channels,
 * messages and address changes. Both lead to handlePaymentCallback, which lets only the first
 * result through and sends the member on by its ending. A card payment is confirmed first; a
 * virtual account goes straight to its own screen.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { emailState, idState, nameState, phoneNumberState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { CHECKOUT_PAGE, PAYMENT_MERCHANT_CODE } from '@/core/config/payment';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { GatewayPage } from '@/platform/gatewayPage';
import { schemeOf } from '@/platform/linkScheme';
import { LoadingModal } from '@/ui/controls/Loading';
import { MissingPage } from '@/ui/controls/MissingPage';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { WebPageFrame } from '@/ui/controls/WebPageFrame';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type AdPackageSelection, advertiserBalanceState, advertiserPayMethodState } from '../packages/chosenPackage';
import { forgetOpenedOrder, leaveOpenedOrder, noteOpenedOrder } from './openedOrder';
import { openPaymentApp } from './openPaymentApp';
import { PaymentNotice } from './PaymentNotice';
import { type AdPackagePaymentRequest, buildPaymentData, mapPayMethodToGateway } from './paymentRequest';
import { endingOf, type GatewayPaymentResult, readReport, resultInAddress } from './paymentResult';
import { confirmPayment, tellUnpaid } from './unconfirmedPayments';

/** Pays for the package that the member has chosen. */
export default function PaymentScreen() {
  const chosen = useAtomValue(advertiserBalanceState);
  const method = mapPayMethodToGateway(useAtomValue(advertiserPayMethodState));
  // Written as a negated comparison so that NaN is refused too: NaN <= 0 is false and would let it
  // pass.
  if (!chosen || !(chosen.balance > 0)) return <PaymentNotice message="결제 금액을 다시 선택해 주세요." />;
  if (!method) return <PaymentNotice message="결제 방식을 다시 선택해 주세요." />;
  // Checkout is a component of its own so that its hooks, the timer and the noted order among
  // them, start only with a usable package and method.
  return <Checkout chosen={chosen} method={method} />;
}

interface CheckoutProps {
  chosen: AdPackageSelection;
  method: AdPackagePaymentRequest['pay_method'];
}

/** A page that hasn't said by then that it stands won't come. */
const SILENCE_MS = 10_000;

/**
 * It starts at 'opening' and moves to 'open' when the page reports ready, or to 'silent' after ten
 * seconds without a word. A retry leads from 'silent' back to 'opening'. 'confirming' is left only
 * by leaving the screen.
 */
type Progress = 'opening' | 'open' | 'silent' | 'confirming';

function Checkout({ chosen, method }: CheckoutProps) {
  const navigation = useNavigation();
  // Made once: whatever changes meanwhile must not start the page anew in the middle of a payment.
  const [payment] = useState(() =>
    buildPaymentData(chosen, method, {
      id: readAtom(idState),
      name: readAtom(nameState),
      phone: readAtom(phoneNumberState),
      mail: readAtom(emailState),
    }),
  );
  const [progress, setProgress] = useState<Progress>('opening');
  // A ref and not state: it changes at once, without waiting for a render, so a second result that
  // follows directly already finds it set.
  const hasEnded = useRef(false);

  // Each return to 'opening' starts a fresh ten seconds. If the page reports ready after three,
  // the progress changes, the cleanup clears the timer, and 'silent' can't interrupt a running
  // payment.
  useEffect(() => {
    if (progress !== 'opening') return;
    const silence = setTimeout(() => setProgress('silent'), SILENCE_MS);
    return () => clearTimeout(silence);
  }, [progress]);

  // The empty dependency list makes this one note per visit. A note that fails is only logged, so
  // the payment goes on. The cleanup runs for both methods, though only a card order is noted.
  useEffect(() => {
    // An account to pay into stands in the history from the moment it is made.
    if (method === 'card') noteOpenedOrder(payment).catch((error) => console.warn('[PACKAGE_FLOW]', messageOf(error)));
    return leaveOpenedOrder;
  }, []);

  const goBackWith = (title: string, message: string) => {
    navigation.goBack();
    void tell(title, message);
  };

  // Being taken by the gateway isn't yet being paid: the service is asked with the order number
  // and amount that this screen built, not with figures from the page. An unknown verdict gets its
  // own words, since a member who took it for a failure might pay twice.
  const confirmTaken = async (impUid: string) => {
    setProgress('confirming');
    const verdict = await confirmPayment({ impUid, orderId: payment.merchant_uid, amount: payment.amount });
    if (verdict === 'paid') return navigation.replace('PaymentComplete', { paidAmount: payment.amount });
    if (verdict === 'unknown') return goBackWith('결제 확인 중', STILL_UNKNOWN);
    navigation.goBack();
    void tellUnpaid(verdict);
  };

  // The same result may come both as a message and as a return address. Without the guard the
  // member would be sent on twice.
  const handlePaymentCallback = (result: GatewayPaymentResult) => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    void forgetOpenedOrder();
    const ending = endingOf(result, method);
    console.log('[PAYMENT_CALLBACK]', { method, ending: ending.is, code: result.error_code });
    switch (ending.is) {
      case 'taken':
        return void confirmTaken(ending.impUid);
      case 'account':
        return navigation.replace('VbankInfo', { impUid: ending.impUid });
      case 'noAccount':
        return goBackWith('가상계좌 발급 실패', NO_ACCOUNT);
      case 'failed':
        return goBackWith('결제 실패', '결제에 실패하여 이전 화면으로 돌아갑니다.');
    }
  };

  // 'ready' counts only while the page is opening, so a late or repeated one can't lift the cover
  // during 'confirming'. Text that readReport makes nothing of is dropped.
  const hear = (text: string) => {
    const report = readReport(text);
    if (report === 'ready') setProgress((current) => (current === 'opening' ? 'open' : current));
    else if (report) handlePaymentCallback(report);
  };

  const follow = (address: string) => {
    const result = resultInAddress(address);
    if (result) handlePaymentCallback(result);
    else if (/^(https?|about)$/.test(schemeOf(address))) return true;
    else void openPaymentApp(address);
    return false;
  };

  // While this stands the page isn't rendered, so a retry mounts it anew. The payment lives in
  // Checkout's state and keeps its order number.
  if (progress === 'silent') {
    return (
      <View role="alert" aria-live="assertive" style={styles.notice}>
        <Text style={styles.text}>결제 페이지를 열지 못했습니다.</Text>
        <RetryButton onPress={() => setProgress('opening')} />
      </View>
    );
  }
  // Encoding keeps a "#", "&" or space in a name from breaking the address. As payment never
  // changes, the address stays the same from render to render.
  const order = encodeURIComponent(JSON.stringify({ merchantCode: PAYMENT_MERCHANT_CODE, payment }));
  return (
    <WebPageFrame>
      {/* Behind the "#" nothing is sent, so the buyer's name and number stay out of the servers' logs. */}
      <GatewayPage
        address={`${CHECKOUT_PAGE}#${order}`}
        onMove={follow}
        onMessage={hear}
        renderMissing={(again) => <MissingPage onRetry={again} />}
      />
      <LoadingModal
        isVisible={progress !== 'open'}
        text={progress === 'confirming' ? '결제 확인 중입니다.' : '결제를 준비하고 있습니다.'}
      />
    </WebPageFrame>
  );
}

const STILL_UNKNOWN =
  '카드 결제는 끝났지만 결제 확인 서버와 연결하지 못했습니다. 다시 결제하지 마세요. 연결되면 자동으로 확인해 알려 드립니다.';
const NO_ACCOUNT =
  '가상계좌 식별정보를 받지 못했습니다. 계좌번호가 없는 상태에서는 입금하지 말고 결제 방식 선택 화면에서 다시 시도해 주세요.';

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  notice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xl,
    gap: spacing.md,
    backgroundColor: colors.surface,
  },
  text: { fontSize: 16, lineHeight: 24, color: colors.secondary, textAlign: 'center' },
});
