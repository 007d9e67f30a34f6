import { exampleAnswers } from '../exampleAnswers';

const accepted = { rewardHeld: false, message: '', pointDelta: 0 };

const paid = { isRight: true, correctAnswer: null, settlementId: 7, alreadyGranted: false };
const wrong = { isRight: false, correctAnswer: null };

exampleAnswers({
  'rewardMarket/claimQuizReward': [
    [200, '{"ok":true,"settlementId":7}', paid],
    [200, '{"ok":1,"settlementId":"7","alreadyGranted":1}', { ...paid, alreadyGranted: true }],
    // Nothing is paid without its entry in the ledger.
    [200, '{"ok":true,"settlementId":0}', { ...paid, settlementId: null }],
    [200, '{}', { ...paid, settlementId: null }],
    [200, '{"ok":false,"rewardGranted":false}', 'denied'],
    [200, '{"result":"incorrect","correctAnswer":"2"}', { isRight: false, correctAnswer: 2 }],
    [422, '{"code":"QUIZ_INCORRECT"}', wrong],
    [400, '{"message":"wrong_answer"}', wrong],
    [409, '', wrong],
    [400, '{"duplicateBlocked":true}', 'duplicate'],
    [400, '{}', 'closed'],
    [404, '{}', 'gone'],
    [500, '{"result":"incorrect"}', 'unknown'],
  ],
  'election/submitQuiz': [
    [200, '{"ok":true,"pointDelta":"40"}', { ...accepted, pointDelta: 40 }],
    [200, '{"success":true,"rewardGranted":true}', accepted],
    [200, '', accepted],
    [200, '{"ok":false}', 'refused'],
    [200, '{"ok":false,"duplicateBlocked":true}', 'duplicate'],
    [409, '{"message":"wrong_answer"}', 'incorrect'],
    [409, '{}', 'conflict'],
    [400, '{}', 'closed'],
    [500, '{}', 'unknown'],
  ],
  'campaign/quiz': [
    [
      200,
      '{"question":"얼마인가요?","choices":[3000,"4,000원"]}',
      { question: '얼마인가요?', choices: ['3000', '4,000원'] },
    ],
    [200, '{}', { question: '', choices: [] }],
    [500, '{}', 'unknown'],
  ],
  'campaign/quiz/verify': [
    [200, '{"success":true,"rewardGranted":true}', { isSolved: true, hint: '' }],
    [200, '{"success":false,"duplicateBlocked":true}', { isSolved: true, hint: '' }],
    [200, '{"success":false,"hint":"가격을 보세요."}', { isSolved: false, hint: '가격을 보세요.' }],
    [200, '', { isSolved: false, hint: '' }],
    [409, '{}', 'incorrect'],
    [500, '{}', 'unknown'],
  ],
  'campaign/quiz/reward': [
    [200, '{"result":"success"}', { isGranted: true }],
    [200, '{"rewardPoint":"40"}', { isGranted: false, points: 40 }],
    [200, '{"success":false,"rewardGranted":true}', 'refused'],
    [200, '{"fail_reason":"QUIZ_INCORRECT"}', 'refused'],
    [500, '{}', 'unknown'],
  ],
});
