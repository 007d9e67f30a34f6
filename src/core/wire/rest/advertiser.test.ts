import { BY_STATUS, exampleAnswers, PAGE } from '../exampleAnswers';

const standing = (isAdvertiser: boolean, isConfirmed: boolean) =>
  expect.objectContaining({ session: expect.objectContaining({ isAdvertiser }), isConfirmed });

exampleAnswers({
  isSignAdvertiser: [
    [200, '{"isAdvertiser":true,"advertiserApproved":true}', standing(true, true)],
    [200, '{"data":{"isAdvertiser":1,"advertiserId":5}}', standing(true, true)],
    [200, '{"advertiserStatus":"approved"}', standing(true, true)],
    [200, '{"ok":true,"advertiserRegistered":true}', standing(true, true)],
    [200, '{"advertiser":{"id":5,"status":"pending"}}', standing(true, false)],
    [200, '{"advertiserRegistered":true,"advertiserInfo":{"approved":false}}', standing(true, false)],
    [200, '{"isAdvertiser":true,"advertiserApproved":false,"advertiserId":5}', standing(true, false)],
    [200, '{"ok":true,"advertiserRegistered":false}', standing(false, false)],
    [200, '{"isAdvertiser":0}', standing(false, false)],
    [200, '{}', standing(false, false)],
    [404, '{"ok":false,"message":"광고주 등록이 필요합니다."}', standing(false, false)],
    [404, '{"message":"not found"}', 'refused'],
    [403, '{}', 'foreign'],
    [500, '{}', 'unknown'],
  ],
  'advertiser/save-profile': [
    [200, '{"ok":true}', { draftId: null }],
    [201, '{"draftId":7}', { draftId: '7' }],
    [200, 'OK', { draftId: null }],
    [200, '{}', 'empty'],
    [204, '', 'empty'],
    [200, '{"ok":false}', 'refused'],
    [404, PAGE, 'notOffered'],
    [405, '', 'notOffered'],
    [501, '', 'notOffered'],
    [401, '{}', 'loggedOut'],
    [500, '{}', 'unknown'],
  ],
  signupAdvertiser: [
    [200, '{"ok":true}', { isTold: true }],
    [201, 'OK', { isTold: false }],
    [200, '{"ok":false}', 'refused'],
    [404, '{}', 'invalid'],
    [500, '{}', 'unknown'],
  ],
  'advertiser/auto-register': [
    [200, '{"ok":true,"draftId":7}', { isTold: true, draftId: '7' }],
    [200, '', { isTold: false }],
    [409, '{}', 'conflict'],
  ],
  'advertiser/verify-business-registration': [
    [200, '{"verifyStatus":"PASS"}', 'PASS'],
    [400, '{"ok":false,"verifyStatus":"FAIL"}', 'FAIL'],
    [200, '{"verifyStatus":"REVIEW"}', 'unknown'],
    [200, '{}', 'unknown'],
  ],
  'advertiser/reward-status': [
    [200, '{"ok":true,"remainingReward":3}', { ok: true, remainingReward: 3 }],
    [200, '{"remainingReward":3}', 'unknown'],
    [404, '{}', 'refused'],
  ],
  'advertiser/funnel-summary': [
    [200, '{"ok":true}', { ok: true }],
    [200, '{"payments":3}', 'unknown'],
  ],
  'advertiser/update-profile': [
    [201, '', 'done'],
    [200, '{"ok":false}', 'refused'],
    [500, '{}', 'unknown'],
  ],
  recommendLogoFromGPT: [
    [200, '{"images":[{"url":"https://img.kr/a.png"},{}]}', ['https://img.kr/a.png']],
    [200, '{}', []],
    [500, '{}', 'unknown'],
  ],
  loadAdvertiserInfo: [
    [200, '{"name":"한빛커피"}', { name: '한빛커피' }],
    [404, '{"ok":false}', 'none'],
    [404, '', 'none'],
    [404, 'Cannot POST /loadAdvertiserInfo', 'unknown'],
    [404, PAGE, 'unknown'],
    [500, '{}', 'unknown'],
  ],
  editAdvertiserInfo: [...BY_STATUS.filter(([status]) => status !== 404), [404, '{}', 'none']],
});
