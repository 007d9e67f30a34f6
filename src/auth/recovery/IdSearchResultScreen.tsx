/*
 * Shows an id that arrives in the route parameters, masked, and leads on to the login or to a
 * password reset. It asks the server nothing.
 */
import { isoToAppUseDate } from '@/core/values/dates';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FoundId } from './FoundId';
import { maskPhoneLoginId } from './findId';
import { RecoveryPage } from './RecoveryPage';

/**
 * Each of these may be missing: an empty or absent id gives way to phoneNumber, and a createdAt
 * that yields no date is shown as '-', so the date row stays on the card.
 */
export interface IdSearchResultParams {
  id?: string;
  phoneNumber?: string;
  createdAt?: string;
}

/** An id that another screen has found. */
export default function IdSearchResultScreen({ route }: ScreenProps<'IdSearchResult'>) {
  const navigation = useNavigation();
  const { id, phoneNumber, createdAt } = route.params ?? {};
  return (
    <RecoveryPage
      title="아이디 확인"
      text={'입력하신 휴대폰 번호로 가입된\n아이디를 확인했습니다.'}
      leaveIcon="close"
      onLeave={() => navigation.navigate('Login')}
      button={{ text: '로그인 화면으로 돌아가기', onPress: () => navigation.reset('Login') }}
      second={{ text: '비밀번호 재설정', onPress: () => navigation.navigate('AuthForPasswordReset') }}
    >
      <FoundId masked={maskPhoneLoginId(id || phoneNumber || '')} date={isoToAppUseDate(createdAt) || '-'} />
    </RecoveryPage>
  );
}
