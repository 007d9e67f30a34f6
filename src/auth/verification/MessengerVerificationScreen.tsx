/*
 * Sends a friend the request to vouch for somebody who is signing up. The route brings the name
 * and number of the newcomer, and the member number of the friend is typed here. After a
 * successful request the newcomer's details are handed on and the waiting screen takes this one's
 * place; after a failure the form stays as it was.
 */
import { useState } from 'react';
import { AuthButton } from '@/auth/login/AuthButton';
import { AuthField } from '@/auth/login/AuthField';
import { handOnNewcomer } from '@/auth/signup/newcomer';
import { tell } from '@/core/notice';
import { loadDeviceUuid } from '@/core/storage/deviceUuid';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { isEmptyString } from '@/core/values/read';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnce } from '@/ui/useOnce';
import { requestMessengerVerification } from './friendApproval';
import { VerificationPage } from './VerificationPage';

export interface MessengerVerificationRouteParams {
  name?: string;
  phoneNumber?: string;
  /** The member id of who asks, when they have one already. */
  requestUserId?: string;
}

/** Somebody who signs up names a friend who shall vouch for them. */
export default function MessengerVerificationScreen({ route }: ScreenProps<'MessengerVerification'>) {
  const navigation = useNavigation();
  const [friend, setFriend] = useState('');
  const { run, isWaiting } = useOnce();
  // Every parameter may be missing and then becomes an empty string. A requestUserId that is empty
  // or '0' is left out of the request altogether.
  const { name = '', phoneNumber = '', requestUserId = '' } = route.params ?? {};

  const send = () =>
    run(async (wait) => {
      const targetUserId = Number.parseInt(friend.trim(), 10);
      // Number.parseInt gives NaN for letters, and both NaN and 0 are falsy, so 'abc' and '0' stop
      // here while ' 12345 ' goes on as 12345.
      if (!targetUserId) return tell('친구의 회원번호(mb_id)를 입력해 주세요.');
      // Loading the device id and sending the request form one promise, so the wait covers both.
      const request = async () =>
        requestMessengerVerification({
          targetUserId,
          ...(requestUserId && requestUserId !== '0' && { requestUserId }),
          requesterName: name,
          requesterPhone: normalizePhone(phoneNumber),
          deviceUuid: await loadDeviceUuid(),
        });
      const result = await wait(request());
      // A string is the problem to tell. Any other result holds the requestId and pollKey that the
      // waiting screen needs as its parameters.
      if (typeof result === 'string') return tell(result);
      // The signup goes on with it once the friend has agreed.
      handOnNewcomer({ name, phone: phoneNumber });
      // Replacing this screen means that going back from the waiting screen doesn't lead to a form
      // whose request is already sent.
      navigation.replace('VerificationWaiting', result);
    });

  return (
    <VerificationPage
      title="메신저 인증"
      text={
        '휴대폰 문자 대신 퀼로라 앱 메신저로 친구 인증을 받을 수 있습니다.\n친구의 회원번호(mb_id)를 입력한 뒤 인증을 요청하세요.'
      }
      leave={{ icon: 'arrow-back', label: '뒤로 가기', onPress: navigation.goBack }}
    >
      <AuthField
        label="친구 회원번호 (mb_id)"
        placeholder="예: 12345"
        inputMode="numeric"
        readOnly={isWaiting}
        value={friend}
        onChangeText={setFriend}
      />
      <AuthButton text="인증 요청 보내기" busy={isWaiting} disabled={isEmptyString(friend)} onPress={send} />
    </VerificationPage>
  );
}
