import { confirm } from '@/core/notice';
import { endRegistration } from '@/eventForm/flowContext';
import { readEventAddParams, registrationKindOf } from '@/eventForm/routeParams';
import { giveUpDraft } from '../drafts/registrationDraft';
import { registrationNameOf } from '../parts/stepTexts';

const WARNING =
  '현재 작성 중인 입력 내용을 초기화하고 나갑니다. 내용을 보관하려면 계속 작성하기를 누른 뒤 임시저장해 주세요.';

/** Gives the registration up once the advertiser has confirmed it. What they have saved themselves stays as it was then. */
export async function giveUpRegistration(leave: () => void): Promise<void> {
  const name = registrationNameOf(registrationKindOf(readEventAddParams()));
  const choices = { yes: '등록 취소', no: '계속 작성하기', destructive: true };
  if (!(await confirm(`${name} 등록을 취소할까요?`, WARNING, choices))) return;
  leave();
  void giveUpDraft(readEventAddParams());
  endRegistration();
}
