import { exampleAnswers, PAGE } from '../exampleAnswers';

exampleAnswers({
  checkPayment: [
    [200, '{"impUid":"imp_1"}', 'done'],
    [402, '', 'refused'],
    [409, 'amount mismatch', 'refused'],
    [404, PAGE, 'unknown'],
    [503, '', 'unknown'],
  ],
  checkVbank: [
    [
      200,
      '{"holder":"퀼로라","bankName":"국민은행","bankNum":" 790-1 ","endDate":"1740787500","amount":"5000"}',
      { holder: '퀼로라', bankName: '국민은행', bankNum: '790-1', amount: 5000, endDate: 1_740_787_500 },
    ],
    [200, '{"endDate":"2025-03-01"}', { holder: '', bankName: '', bankNum: '', amount: null, endDate: null }],
    [404, '{}', 'refused'],
    [500, '{}', 'unknown'],
  ],
});
