import { exampleAnswers } from '../exampleAnswers';

const standing = (isAdvertiser: boolean, isConfirmed: boolean) =>
  expect.objectContaining({ session: expect.objectContaining({ isAdvertiser }), isConfirmed });

exampleAnswers({
  isSignAdvertiser: [
    [200, '{"isAdvertiser":true,"advertiserApproved":true}', standing(true, true)],
    [200, '{"data":{"isAdvertiser":1,"advertiserId":5}}', standing(true, true)],
    [200, '{"advertiserStatus":"approved"}', standing(true, true)],
    [200, '{"advertiser":{"id":5,"status":"pending"}}', standing(true, false)],
    [200, '{"isAdvertiser":true,"advertiserApproved":false,"advertiserId":5}', standing(true, false)],
    [200, '{"ok":true,"advertiserRegistered":false}', standing(false, false)],
    [200, '{"isAdvertiser":0}', standing(false, false)],
    [200, '{}', standing(false, false)],
    [404, '{"ok":false,"message":"광고주 등록이 필요합니다."}', standing(false, false)],
    [404, '{"message":"not found"}', 'refused'],
    [403, '{}', 'foreign'],
    [500, '{}', 'unknown'],
  ],
});
