import { APIfetch } from '@/core/http/calls';
import { tell } from '@/core/notice';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { Navigation } from '@/ui/navigation/useNavigation';

/** Leads to the payout account by way of its password; who has none yet makes one first. */
export async function openAccountSetup(navigation: Navigation): Promise<void> {
  const options = { silentNetworkAlert: true, alertContext: 'wallet' };
  const answer = await APIfetch('isExistAccountPwd', {}, options).catch(() => null);
  const hasPassword = answer?.status === httpStatusCode.SUCCESS ? answer.data?.isExistPwd : undefined;
  if (!navigation.isFocused()) return;
  if (hasPassword === true) navigation.navigate('PasswordConfirm');
  else if (hasPassword === false) navigation.navigate('SNSPasswordRegist');
  else void tell('계좌 정보를 확인하지 못했습니다', '잠시 후 다시 시도해 주세요.');
}
