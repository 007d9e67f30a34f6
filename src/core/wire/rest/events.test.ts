import { exampleAnswers } from '../exampleAnswers';

const accepted = { rewardHeld: false, message: '', pointDelta: 0 };

exampleAnswers({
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
});
