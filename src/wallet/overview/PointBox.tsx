import { View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { bankInfoState, pointState } from '@/core/atoms/member';
import { confirm, tell } from '@/core/notice';
import type { BankInfo } from '@/core/records/member';
import { thousandsSeparator } from '@/core/values/money';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { openAccountSetup } from '../payout/openAccountSetup';
import { PAYOUT_TERMS, tooFewPointsText } from '../payout/payoutAmount';
import { loadPointBalance } from '../pointBalance';
import { useCard } from './useCard';
import walletTabStyles from './walletTabStyles';

async function askBalance(): Promise<number> {
  const balance = await loadPointBalance();
  if (balance === null) throw new Error('WALLET_BALANCE_UNINITIALIZED');
  return balance;
}

const accountText = ({ bank, number }: BankInfo) =>
  number ? `${bank ?? ''} ${number}`.trim() : '출금 계좌를 등록해 주세요';

/** The balance, and where it can be paid out to. */
export default function PointBox() {
  const navigation = useNavigation();
  const points = useAtomValue(pointState);
  const account = useAtomValue(bankInfoState);
  const { status, reload } = useCard(askBalance);
  const hasAccount = Boolean(account.number);
  const tooFewPoints = status === 'ready' ? tooFewPointsText(points) : '';
  const setUpAccount = () => void openAccountSetup(navigation);

  async function withdraw(): Promise<void> {
    // Its screen also says what became of a withdrawal that has emptied the wallet.
    if (hasAccount) return navigation.navigate('PointWithdraw');
    if (tooFewPoints) return tell('아직 출금할 수 없어요', tooFewPoints);
    const question = '출금 요청 전에 본인 명의 계좌를 등록해 주세요.';
    if (await confirm('출금 계좌 등록', question, { yes: '계좌 등록' })) setUpAccount();
  }

  return (
    <View style={walletTabStyles.balanceCard}>
      <View style={walletTabStyles.balanceHead}>
        <Text style={walletTabStyles.balanceLabel}>사용 가능 포인트</Text>
        <HighlightPressable
          accessibilityLabel="포인트 새로고침"
          hitSlop={6}
          opacity={0.6}
          style={walletTabStyles.refresh}
          onPress={reload}
        >
          <Text style={walletTabStyles.balanceButtonText}>{status === 'loading' ? '불러오는 중' : '새로고침'}</Text>
        </HighlightPressable>
      </View>
      <Text aria-live="polite" adjustsFontSizeToFit numberOfLines={1} style={walletTabStyles.balance}>
        {status === 'ready' ? thousandsSeparator(points) : '—'}
        {status !== 'error' && <Text style={walletTabStyles.unit}> P</Text>}
      </Text>
      {/* As high with every answer: the buttons below would move away from under a finger when it comes. */}
      {status === 'error' ? (
        <Text role="alert" style={walletTabStyles.balanceError}>
          잔액을 갱신하지 못했습니다. 새로고침해 주세요.
        </Text>
      ) : (
        <Text style={walletTabStyles.balanceNote}>이벤트 참여 보상은 완료 후 지갑에 반영됩니다.</Text>
      )}
      <Text style={walletTabStyles.balanceNote}>{PAYOUT_TERMS}.</Text>
      <View style={walletTabStyles.account}>
        <View style={walletTabStyles.rowText}>
          <Text style={walletTabStyles.balanceNote}>출금 계좌</Text>
          <Text style={walletTabStyles.accountText}>{accountText(account)}</Text>
        </View>
        <HighlightPressable
          accessibilityLabel={hasAccount ? '출금 계좌 변경' : '출금 계좌 등록'}
          opacity={0.6}
          style={walletTabStyles.accountButton}
          onPress={setUpAccount}
        >
          <Text style={walletTabStyles.balanceButtonText}>{hasAccount ? '변경' : '등록'}</Text>
        </HighlightPressable>
      </View>
      <View style={walletTabStyles.actions}>
        <HighlightPressable
          opacity={0.8}
          style={[walletTabStyles.action, walletTabStyles.quietAction]}
          onPress={() => navigation.navigate('PointHistory')}
        >
          <Text style={walletTabStyles.quietActionText}>포인트 내역</Text>
        </HighlightPressable>
        <HighlightPressable opacity={0.8} style={walletTabStyles.action} onPress={() => void withdraw()}>
          <Text style={walletTabStyles.actionText}>출금 요청</Text>
        </HighlightPressable>
      </View>
    </View>
  );
}
