/*
 * Lets a member approve or reject a friend's signup request that arrived through the route
 * parameters. On mounting it reports the request as opened, and both buttons go through decide,
 * which sends the chosen answer and closes the screen once that succeeded. One useOnce serves
 * both, so the two buttons show as busy together.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthButton } from '@/auth/login/AuthButton';
import { tell } from '@/core/notice';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnce } from '@/ui/useOnce';
import {
  approveMessengerVerification,
  markMessengerVerificationOpened,
  rejectMessengerVerification,
} from './friendApproval';
import { VerificationPage } from './VerificationPage';

/** What the push about the request brings. */
export interface ApproveVerificationRouteParams {
  requestId: string;
  token: string;
  otpCode?: string;
  requesterName?: string;
}

/** A member vouches for a friend who signs up, or doesn't. */
export default function ApproveVerificationScreen({ route: { params } }: ScreenProps<'ApproveVerification'>) {
  const navigation = useNavigation();
  const { run, isWaiting } = useOnce();
  const request = { requestId: params.requestId, signedToken: params.token };
  // Without both the id and the token nothing is sent: the opening goes unreported, and a press of
  // either button only tells that the request is missing.
  const isComplete = request.requestId !== '' && request.signedToken !== '';

  useEffect(() => {
    // Nobody waits for this report, and the member sees nothing of its outcome. The empty
    // dependency list ties it to the mount, not to each render.
    if (isComplete) void markMessengerVerificationOpened(request);
  }, []);

  const decide = (send: typeof approveMessengerVerification, done?: string) =>
    run(async (wait) => {
      if (!isComplete) return tell('요청 정보가 없습니다.');
      const problem = await wait(send(request));
      // The answer is a text only if something went wrong. The screen then stays open, so the
      // member can decide again.
      if (problem) return tell(problem);
      // Approval passes a text and is confirmed before the screen closes; rejection passes none
      // and closes right away.
      if (done) await tell('완료', done);
      navigation.goBack();
    });

  return (
    <VerificationPage
      title="인증 요청"
      text={`${params.requesterName || '가입 요청자'}님의 가입 인증 요청`}
      leave={{ icon: 'arrow-back', label: '뒤로 가기', onPress: navigation.goBack }}
    >
      <View style={styles.card}>
        <Text style={styles.code}>인증번호: {params.otpCode || '------'}</Text>
      </View>
      <AuthButton
        text="승인"
        busy={isWaiting}
        onPress={() => decide(approveMessengerVerification, '인증을 승인했습니다.')}
      />
      <AuthButton isQuiet text="거절" busy={isWaiting} onPress={() => decide(rejectMessengerVerification)} />
    </VerificationPage>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { padding: 20, borderRadius: 14, alignItems: 'center', backgroundColor: colors.background },
  code: { fontSize: 20, fontWeight: '700', color: colors.ink },
});
