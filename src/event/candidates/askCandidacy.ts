import { ask, confirm } from '@/core/notice';

const QUESTION = '대통령·국회의원·지방선거에 나온 후보자를 위한 이벤트인가요?';
export const IS_OF_SHOP = '아니요, 매장 이벤트예요';
export const IS_FOR_CANDIDATE = '네, 선거홍보예요';
const ANSWERS = [{ text: IS_OF_SHOP }, { text: IS_FOR_CANDIDATE }];
const FOR_CANDIDATE = 1;

const REFUSAL = '후보자를 위한 이벤트에는 혜택을 걸 수 없어요. 후보자의 홍보는 ‘선거판’에서 등록해 주세요.';

/**
 * Asks whether an event is for somebody who stands in a public election. Whoever gives voters something for coming to one
 * breaks the law, so a shop only goes on where it isn't. Else it stays, or opens the list where candidates register.
 */
export async function askCandidacy(): Promise<'goOn' | 'stay' | 'ElectionList'> {
  if ((await ask('', QUESTION, ANSWERS)) !== FOR_CANDIDATE) return 'goOn';
  return (await confirm('', REFUSAL, { yes: '선거판 열기', no: '닫기' })) ? 'ElectionList' : 'stay';
}
