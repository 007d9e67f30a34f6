/*
 * Looks up the virtual account of a payment and shows where, how much and until when to pay. The
 * answer has three states: undefined while loading, an account, or a NoAccount with title and
 * message. The field bankNum tells the last two apart. An account is drawn; a NoAccount closes the
 * screen and its words appear as a notice.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnswer } from '@/core/loading';
import { tell, toast } from '@/core/notice';
import { wonText } from '@/core/values/money';
import { copyText } from '@/platform/clipboard';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LoadingModal } from '@/ui/controls/Loading';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { loadVirtualAccount, type NoAccount, type VbankAccountInfo } from './virtualAccount';

/** The account into which the member pays for the package. */
export default function VbankInfoScreen({ route }: ScreenProps<'VbankInfo'>) {
  const navigation = useNavigation();
  const impUid = route.params?.impUid ?? '';
  // The key contains the payment's id, so the answer for one payment isn't taken for that of
  // another.
  const [answer] = useAnswer(
    `account ${impUid}`,
    () => loadVirtualAccount(impUid),
    (found) => 'bankNum' in found,
  );
  const account = answer && 'bankNum' in answer ? answer : null;

  // An effect event sees the current navigation without being a dependency, so the effect below
  // depends on the answer alone.
  const leaveWith = useEffectEvent(({ title, message }: NoAccount) => {
    navigation.leave();
    void tell(title, message);
  });
  // Leaving is a side effect and must not happen during rendering. Until then account is null, so
  // nothing of a failed lookup is drawn.
  useEffect(() => {
    if (answer && !('bankNum' in answer)) leaveWith(answer);
  }, [answer]);

  return (
    <View style={styles.page}>
      <TopView title="가상계좌 정보" />
      <LoadingModal isVisible={answer === undefined} text="가상계좌 정보를 확인하고 있습니다." />
      {account && <Account account={account} />}
    </View>
  );
}

function Account({ account }: { account: VbankAccountInfo }) {
  const { holder, bankName, bankNum, amount, deadline } = account;
  // Copies the bare number, without the bank's name that is shown before it, so that it can be
  // pasted into a transfer form. With both handlers in one then, the second speaks only for a
  // failed copy.
  const copy = () =>
    copyText(bankNum).then(
      () => toast('계좌 번호 복사 완료!'),
      () => toast('계좌번호를 복사하지 못했어요.'),
    );
  return (
    <View style={styles.account}>
      <Text style={styles.holder}>{holder}</Text>
      <Text selectable style={styles.number}>{`${bankName} ${bankNum}`}</Text>
      <Text style={styles.amount}>{wonText(amount)}</Text>
      <Text style={styles.deadline}>{`입금기한: ${deadline}`}</Text>
      <HighlightPressable opacity={0.8} style={styles.button} onPress={copy}>
        <Text style={styles.buttonText}>계좌번호 복사하기</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * The button stretches across a phone but stops at 360, and the auto margins then centre it on a
 * wider screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  account: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl, gap: spacing.md },
  holder: { fontSize: 16, color: colors.secondary, textAlign: 'center' },
  number: { fontSize: 20, fontWeight: '700', color: colors.ink, textAlign: 'center' },
  amount: { fontSize: 28, fontWeight: '700', color: colors.accent },
  deadline: { fontSize: 15, color: colors.secondary },
  button: {
    alignSelf: 'stretch',
    maxWidth: 360,
    marginTop: spacing.lg,
    marginHorizontal: 'auto',
    paddingVertical: 15,
    paddingHorizontal: spacing.xl,
    alignItems: 'center',
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  buttonText: { fontSize: 16, fontWeight: '700', color: '#FFFFFF' },
});
