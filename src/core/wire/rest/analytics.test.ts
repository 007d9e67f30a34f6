import { exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  'rewardMarket/rm-analytics': [
    [200, '{"success":true}', 'done'],
    [200, '', 'done'],
    [200, '{"ok":false}', 'refused'],
    [409, '{"message":"이벤트를 검토하고 있습니다."}', 'unknown'],
    [500, '', 'unknown'],
  ],
});
