import { exampleAnswers, PAGE } from '../exampleAnswers';

exampleAnswers({
  checkPayment: [
    [200, '{"impUid":"imp_1"}', 'done'],
    [402, '', 'refused'],
    [409, 'amount mismatch', 'refused'],
    [404, PAGE, 'unknown'],
    [503, '', 'unknown'],
  ],
});
