import type { MenuPurpose, MenuTask } from './menuTask';

interface ReviewTexts {
  /** Over the page. */
  header: string;
  title: string;
  text: string;
  /** On the button that leads on. */
  next: string;
  /** Over a board that AI has made; empty over all others. */
  made: string;
}

const NEXT: Record<MenuPurpose, string> = { event: '승인 후 다음', step: '승인 후 다음', shop: '주문판에 저장' };

/** What the page says of the menu; `isEmpty` where there is none yet. */
export function reviewTextsOf({ source, purpose }: MenuTask, isEmpty: boolean): ReviewTexts {
  const isOwn = source.kind === 'kiosk';
  const frame = { header: isOwn ? '우리 가게 주문판' : '키오스크 메뉴 검수', next: NEXT[purpose], made: '' };
  if (isEmpty) {
    return { ...frame, title: '메뉴를 추가해 주세요', text: '메뉴명과 가격을 입력하면 키오스크를 만들 수 있습니다.' };
  }
  if (isOwn) {
    const text = `고친 내용은 ‘${frame.next}’을 눌러야 손님에게 보여요. 그때까지는 이 기기에 보관됩니다.`;
    return { ...frame, title: '메뉴를 확인하고 고쳐 주세요', text };
  }
  if (source.kind === 'photos' || source.kind === 'signup') {
    const button = purpose === 'shop' ? `‘${frame.next}’` : '승인 버튼';
    return {
      ...frame,
      title: 'AI가 키오스크를 만들었어요',
      text: `아래 판매판이 맞으면 맨 아래 ${button}만 눌러주세요. 나머지는 AI가 준비했습니다.`,
      made: `AI가 메뉴별 사진·이름·가격을 완성했습니다. 틀린 내용만 고치고 마지막 ${button}을 눌러주세요.`,
    };
  }
  return {
    ...frame,
    title: '입력하신 메뉴로 판매판을 만들었어요',
    text: '이름과 가격이 맞는지 확인하고 승인해 주세요.',
  };
}
