import { tell } from '@/core/notice';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { hasPayoutPassword } from './payoutPassword';

/** Leads to the payout account by way of its password; who has none yet makes one first. */
export async function openAccountSetup(navigation: Navigation): Promise<void> {
  const hasPassword = await hasPayoutPassword();
  if (!navigation.isFocused()) return;
  if (hasPassword === undefined) void tell('계좌 정보를 확인하지 못했습니다', '잠시 후 다시 시도해 주세요.');
  else navigation.navigate(hasPassword ? 'PasswordConfirm' : 'SNSPasswordRegist');
}
