import { exampleAnswers, PAGE } from '../exampleAnswers';

exampleAnswers({
  'rewardMarket/rm-analytics': [
    [200, '{"success":true}', 'done'],
    [200, '', 'done'],
    [204, '', 'done'],
    [404, 'Cannot POST /rewardMarket/rm-analytics', 'done'],
    [404, '{"success":false}', 'done'],
    [405, PAGE, 'done'],
    [501, '', 'done'],
    [400, '{}', 'done'],
    [400, '{"ok":false}', 'refused'],
    [200, '{"ok":false}', 'refused'],
    [403, PAGE, 'unknown'],
    [409, '{"message":"이벤트를 검토하고 있습니다."}', 'unknown'],
    [500, '', 'unknown'],
  ],
  'api/log/event': [
    [200, '', 'done'],
    [201, 'stored', 'done'],
    [404, PAGE, 'done'],
    [401, '{}', 'unknown'],
    [500, '', 'unknown'],
  ],
});
