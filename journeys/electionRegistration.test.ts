import assert from 'node:assert/strict';
import { test } from 'node:test';
import { drawPhoto } from '../sandbox/pictures/photo.ts';
import { button, FRIEND, logIn, MEMBER, openRoute, openWorld, talkFast } from './world.ts';

const world = openWorld();

test('a candidate writes a promotion, goes on with it after a reload, corrects their party in all of it, is asked about by voters, and corrects a pledge once it is listed', async () => {
  const page = await world.phone({ prepare: talkFast });
  const choosePhoto = async (press: () => Promise<unknown>, seed: number) => {
    const choosing = page.waitForEvent('filechooser');
    await press();
    await (await choosing).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: drawPhoto(seed, 640) });
  };
  const goOn = async (step: string) => {
    await button(page, '다음').click();
    await page.waitForURL(new RegExp(`/${step}`));
  };
  // Nothing is said in the candidate's name that they haven't read.
  const agreeToDraft = () => page.getByRole('checkbox', { name: 'AI 초안을 읽고 확인했어요' }).last().click();
  await logIn(page, MEMBER);
  await openRoute(page, 'ElectionList');
  await button(page, '선거홍보 등록').click();
  await page.getByLabel('후보자 이름', { exact: true }).fill('김이웃');
  await page.getByLabel('선거사무소 주소', { exact: true }).fill('경기도 성남시 분당구 정자일로 95');
  const party = page.getByLabel('소속 정당', { exact: true });
  await party.fill('이웃땅');
  // Whoever reloads right after typing loses nothing.
  await page.reload();
  await page.waitForFunction((field) => (field as HTMLInputElement).value === '이웃땅', await party.elementHandle());
  await goOn('PartyLogoUpload');
  await button(page, '후보자 심볼 업로드').click();
  await choosePhoto(() => button(page, '갤러리').click(), 3);
  await page.waitForURL(/\/EventAdd1/);

  await page.getByText('카테고리를 선택해주세요.').filter({ visible: true }).first().click();
  await page.getByText('핵심 공약 안내').click();
  await button(page, '선택 완료').click();
  await goOn('EventAdd2');
  await page.getByLabel('홍보 제목', { exact: true }).fill('걸어서 10분, 우리 동네 도서관');
  await goOn('EventAdd7');
  // The page forgets everything, and the candidate nothing.
  await page.reload();
  await page.getByText('후보자 소개글(프로필)').waitFor();
  await agreeToDraft();
  await goOn('EventAdd3');
  await page.getByLabel('공약 상세 입력', { exact: true }).fill('1. 소아과 야간 진료\n2. 도서관 연장');
  await page.getByRole('checkbox', { name: '이 전략으로 진행' }).click();
  await goOn('EventAdd4');
  await page.getByRole('button', { name: /사진·GIF 추가/ }).click();
  await choosePhoto(() => page.getByText('휴대폰·컴퓨터의 사진 올리기').click(), 4);
  await page.getByText('✓ 대표 사진').waitFor();
  await goOn('EventAdd5');
  await page.getByLabel('이벤트 종료일 직접 입력', { exact: true }).fill('20991231');
  await goOn('EventAdd6');
  await page.getByRole('switch', { name: '24시간' }).click();
  await goOn('EventAdd8');
  await agreeToDraft();
  await goOn('EventAdd9');

  await button(page, '다음').click();
  await button(page, '네!').click();
  await button(page, '홍보 페이지 보기').click();
  await page.getByText('걸어서 10분, 우리 동네 도서관').last().waitFor();
  await button(page, '항목별 수정').click();
  await button(page, '후보자·선거구 정보 수정').click();
  await page.getByLabel('소속 정당', { exact: true }).filter({ visible: true }).last().fill('이웃당');
  await button(page, '미리보기로 돌아가기').last().click();
  await button(page, '미리보기 완료').click();
  await button(page, '등록 신청하기').click();
  await page.getByText('선거홍보 신청이 접수되었습니다.').waitFor();
  await button(page, '등록한 이벤트 보기').click();
  await page.getByText('검토 중인 광고입니다. 승인 완료 후 사용자에게 노출됩니다.').waitFor();

  const [call, ...others] = await world.calls('registEvent');
  assert.equal(others.length, 0);
  const sent = JSON.parse(String(Object(call).body.CSRegistEvent));
  const { candidateName, partyName, region, targetRegionLabel } = sent.election_meta;
  assert.deepEqual([sent.businessName, candidateName, partyName], ['김이웃', '김이웃', '이웃당']);
  assert.match(region, /성남시/);
  assert.deepEqual([sent.phoneNumber, sent.email], [null, null], 'nobody has offered these to voters');
  assert.match(targetRegionLabel, /성남시/);
  assert.match(sent.introduce, /소아과 야간 진료/, 'the introduction tells what the candidate promises');
  assert.match(sent.election_meta.executive_summaries.profile.full_content, /김이웃 후보 \(이웃당\)/);

  // What was sent doesn't come back as the next one.
  await openRoute(page, 'ElectionCandidateUpdate1');
  await page.getByText('후보자 이름을 입력해 주세요.').waitFor();

  await world.approve();
  const voter = await world.phone();
  await logIn(voter, FRIEND);
  await openRoute(voter, 'ElectionList');
  await voter.getByRole('button', { name: /김이웃.*이웃당 · 경기도 성남시/ }).click();
  await button(voter, '사진·소개 더 보기').click();
  await voter.getByText(sent.introduce.slice(0, 20)).waitFor();
  await voter.getByText(/김이웃 후보 \(이웃당\)/).waitFor();
  await button(voter, '채팅문의').waitFor();
  await voter.goBack();
  await button(voter, '후보자를 알아보는 퀴즈').click();
  await button(voter, sent.quiz_json.choices[sent.quiz_json.correctIndex]).click();
  await voter.getByText('정답이 확인되었습니다.').waitFor();

  await button(voter, '확인').last().click();

  // What turns out wrong once it is listed can be corrected, and voters read the new words.
  await openRoute(page, 'MyRewardMarketList');
  await button(page, /걸어서 10분.*기록:/).waitFor();
  // Another one begins as this did, and buys no shop's packages.
  await button(page, '새 이벤트 만들기').click();
  await page.waitForURL(/\/ElectionCandidateUpdate1/);
  await openRoute(page, 'MyRewardMarketList');
  await button(page, /걸어서 10분.*기록:/).click();
  await button(page, '수정하기').click();
  await page.getByLabel('공약 목록 (줄바꿈으로 구분)').fill('1. 마을버스 증편\n2. 도서관 야간 개방');
  await page.getByLabel('보기 1', { exact: true }).fill('도서관을 모두 닫기');
  await page.getByLabel('정답 인덱스 (0~3)').fill('');
  await page.getByLabel('정답 인덱스 (0~3)').press('2');
  await button(page, '이벤트 수정완료').click();
  await button(page, '예').click();
  await page.getByText(/^이벤트 수정이 완료되었습니다/).waitFor();
  const [edit] = await world.calls('editEvent');
  const { introduce, productName, election_meta } = JSON.parse(String(Object(edit).body.CSEditEvent));
  assert.match(introduce, /마을버스 증편/, 'the introduction follows the pledges');
  assert.match(productName, /마을버스/, 'so does the product');
  const { full_content } = election_meta.executive_summaries.introduce;
  for (const text of [introduce, productName, full_content]) assert.doesNotMatch(text, /소아과/);
  await world.approve();
  await openRoute(voter, 'ElectionList');
  await voter.getByRole('button', { name: /김이웃.*이웃당 · 경기도 성남시/ }).click();
  await voter.getByText('도서관 야간 개방').last().waitFor();
  await button(voter, '후보자를 알아보는 퀴즈').click();
  await button(voter, '도서관을 모두 닫기').waitFor();
});
