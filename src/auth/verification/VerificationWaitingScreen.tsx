/*
 * Shows a spinner while a friend decides, and follows the request until a decision arrives.
 * Approval passes the newcomer on to the Authentication screen; any other decision is told and
 * leads back.
 */
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { handOnNewcomer, useNewcomer } from '@/auth/signup/newcomer';
import { tell } from '@/core/notice';
import type { Decision } from '@/core/wire/rest/verification';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { followVerification } from './friendApproval';

/** The friend was asked, and decides on their own phone. */
export default function VerificationWaitingScreen({ route }: ScreenProps<'VerificationWaiting'>) {
  const navigation = useNavigation();
  const newcomer = useNewcomer();
  const { requestId, pollKey } = route.params;

  async function finish(decision: Decision): Promise<void> {
    if (decision.status !== 'approved') {
      // Whatever is neither approved nor rejected is told as expired. The wait keeps the screen in
      // place until the notice has been answered.
      await tell(decision.status === 'rejected' ? '친구가 거절했습니다.' : '시간이 만료되었습니다.');
    }
    // Nothing more will happen here, so the way back must not lead past this screen.
    navigation.goBack();
    if (decision.status !== 'approved') return;
    // Handed on before navigating, so that the details are there when Authentication opens.
    handOnNewcomer(newcomer);
    navigation.navigate('Authentication');
  }

  // What followVerification returns serves as the effect's cleanup, which React runs on unmounting
  // or when either value changes. The dependencies are the two values and not the params object,
  // so a new object with the same content doesn't start the following over.
  useEffect(() => followVerification({ requestId, pollKey }, finish), [requestId, pollKey]);

  return (
    <View style={styles.page} aria-live="polite">
      <ActivityIndicator size="large" color={colors.brandPrimary} />
      <Text accessibilityRole="header" aria-level={1} style={styles.title}>
        친구 승인 대기 중…
      </Text>
      <Text style={styles.text}>{'친구에게 인증 요청을 보냈습니다.\n상대가 승인하면 자동 인증됩니다.'}</Text>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: colors.surface },
  title: { marginTop: 24, fontSize: 22, fontWeight: '800', color: colors.ink },
  text: { marginTop: 8, fontSize: 15, lineHeight: 23, color: colors.secondary, textAlign: 'center' },
});
