import { exampleAnswers } from '../exampleAnswers';

const noShop = '{"ok":false,"message":"광고주 등록이 필요합니다."}';

exampleAnswers({
  loadRemainingAd: [
    [200, '{"remainAd":"3000","totalAd":5000}', { total: 5000, remain: 3000, isIsolated: false }],
    [200, '{"totalAd":5000,"isolated":1}', { total: 5000, remain: null, isIsolated: true }],
    [200, '{}', 'unknown'],
    [404, noShop, { total: 0, remain: 0, isIsolated: false }],
    [404, '{}', 'refused'],
    [500, '{}', 'unknown'],
  ],
  loadPaymentHistory: [
    [200, '{"paymentHistory":[{"money":"5000"}]}', [{ money: '5000' }]],
    [200, '{}', []],
    [404, '{}', 'none'],
    [500, '{}', 'unknown'],
  ],
  loadMyEventList: [
    [200, '{"myEventList":[{"rm_id":1}]}', [{ rm_id: 1 }]],
    [200, '{"myEventList":null}', 'unknown'],
    [403, '{"code":"OWNER_MISMATCH"}', 'refused'],
    [500, '{}', 'unknown'],
  ],
});
