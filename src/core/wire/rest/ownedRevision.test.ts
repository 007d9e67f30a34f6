import { exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  'events/owned-revision/load': [
    [200, '{"environment":"test","event":{"eventId":7}}', { environment: 'test', event: { eventId: 7 } }],
    [404, '{}', 'refused'],
    [500, '{}', 'unknown'],
  ],
  'events/owned-revision/save': [
    [201, '{"readbackVerified":true}', { readbackVerified: true }],
    [200, '{"ok":true}', 'unknown'],
    [409, '{"message":"그사이 바뀌었습니다."}', 'refused'],
  ],
});
