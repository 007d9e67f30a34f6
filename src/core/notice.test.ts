import { tokenState } from './atoms/session';
import { readAtom, writeAtom } from './atoms/store';
import { currentSession } from './http/session';
import { confirm, noticesState, tell } from './notice';

const logIn = (token: string | undefined) => writeAtom(tokenState, token);
const shown = () => readAtom(noticesState).map(({ title }) => title);

test('nobody answers for a member who has left, who still reads why', async () => {
  logIn('of 5');
  const goOn = jest.fn();
  void confirm('회원탈퇴 확인').then(goOn, goOn);
  void tell('저장했어요').then(goOn, goOn);
  currentSession().token = 'renewed';
  logIn('renewed');
  expect(shown()).toEqual(['회원탈퇴 확인', '저장했어요']);

  const [question] = readAtom(noticesState);
  logIn(undefined);
  expect(shown()).toEqual([]);
  void tell('로그아웃');
  logIn('of 6');
  question?.answer(1);
  await new Promise((resolve) => setTimeout(resolve));
  expect(goOn).not.toHaveBeenCalled();
  expect(shown()).toEqual(['로그아웃']);
});
