import { BY_STATUS, exampleAnswers, PAGE } from '../exampleAnswers';

exampleAnswers({
  isPossibleEventAdd: [
    [200, '{"success":true}', 'done'],
    [200, '{"allow":1,"ok":false}', 'done'],
    [200, '{"allow":false}', 'refused'],
    [200, '{"message":"심사 중"}', 'refused'],
    [200, '{}', 'unknown'],
    [404, '', 'guide'],
    [404, PAGE, 'unknown'],
    [404, 'Cannot POST /isPossibleEventAdd', 'unknown'],
    [402, '{"code":"INSUFFICIENT_INCENTIVE"}', 'done'],
    [402, '{"code":"INSUFFICIENT_AD_BALANCE"}', 'balance'],
    [204, '', 'package'],
    [503, '{}', 'unknown'],
  ],
  registEvent: [
    [200, '{"rmId":7}', { rmId: 7 }],
    [201, '{"rm_id":"7"}', { rm_id: '7' }],
    [200, '{"success":false,"rmId":7}', 'refused'],
    [400, '{"message":"제목을 입력해 주세요."}', 'refused'],
    [200, '{}', 'unknown'],
    [200, 'OK', 'unknown'],
    [413, '', 'unknown'],
    [401, '{"success":false}', 'unknown'],
    [500, '{"success":false}', 'failed'],
    [502, PAGE, 'failed'],
  ],
  deleteEvent: [...BY_STATUS.slice(0, -1), [500, '{}', 'failed'], [502, PAGE, 'unknown']],
});
