/*
 * Puts Korean sentences through runAiEditCommand while a mock stands in for the AI and `look` for
 * the owner at the dish's sheet. The reply rests on how the dish that `look` answers differs from
 * the one that went in, not on what the AI wrote.
 */
import { askForTexts } from '@/menu/enrichment/enrichMenuItem';
import { runAiEditCommand } from './changeBySentence';
import { reviewOf } from './reviewedMenu';

jest.mock('@/menu/enrichment/enrichMenuItem');

const STEW = {
  id: 'stew',
  name: '불고기',
  unitPrice: 12_000,
  introLine: '할머니의 손맛',
  detailDescription: '땅콩 포함',
};
const REVIEW = reviewOf([STEW, { id: 'rice', name: '공기밥', unitPrice: 1000 }]);

function ask(sentence: string, saved: object = {}) {
  const actions = {
    startEvent: null,
    findPhotos: jest.fn(),
    change: jest.fn(),
    add: jest.fn(),
    look: jest.fn(async () => ({ ...STEW, ...saved })),
    about: async () => ({}),
  };
  return { actions, reply: runAiEditCommand(sentence, REVIEW, actions) };
}

test('a text that the AI writes is for the field that was named, and counts once its owner has saved it', async () => {
  jest.mocked(askForTexts).mockResolvedValue({ ok: true, menuFeature: '달큰한 불고기', menuDescription: '국내산' });
  const { actions, reply } = ask('불고기 소개글 써줘', { introLine: '달큰한 불고기' });
  expect((await reply).message).toBe('불고기의 소개글을 반영했어요.');
  // The mock answers two texts, but 소개글 takes menuFeature alone, so ‘국내산’ must not reach the
  // sheet.
  expect(actions.look).toHaveBeenCalledWith(STEW, { introLine: '달큰한 불고기' }, 'introLine');
  expect(actions.change).not.toHaveBeenCalled();
  // `look` now answers STEW unchanged, so the AI's text counts for nothing.
  expect((await ask('불고기 소개글 써줘').reply).message).toBe('불고기 메뉴는 그대로 두었어요.');
});

test('without the AI an owner keeps their words, and is told so', async () => {
  jest.mocked(askForTexts).mockResolvedValue(null);
  const { actions, reply } = ask('불고기 소개글 써줘');
  expect(await reply).toMatchObject({ ok: false, message: expect.stringContaining('그대로 두었어요') });
  // A null answer ends the command before any sheet opens.
  expect(actions.look).not.toHaveBeenCalled();
});
