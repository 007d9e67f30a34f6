import { resetAdvertiserInfo } from '@/advertiser/companySignup/companyFields';
import { resetAtom } from '@/core/atoms/store';
import { confirm } from '@/core/notice';
import { CancelCross } from '@/ui/workflow/CancelCross';
import { advertiserBalanceState, advertiserPayMethodState } from '@/wallet/packages/chosenPackage';

/** Gives up a company's registration, and the package that was chosen for it; `onPress` leads away. */
export function CancelButton({ onPress }: { onPress: () => void }) {
  const giveUp = async () => {
    const choices = { yes: '네', no: '아니요', destructive: true };
    if (!(await confirm('광고주 등록 취소', '정말 광고주 등록을 취소하시겠습니까?', choices))) return;
    resetAdvertiserInfo();
    resetAtom(advertiserBalanceState);
    resetAtom(advertiserPayMethodState);
    onPress();
  };
  return <CancelCross label="광고주 등록 취소" onPress={() => void giveUp()} />;
}
