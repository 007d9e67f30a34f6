import { exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  'information/list': [
    [200, '{"items":[{"rm_id":1}]}', [{ rm_id: 1 }]],
    [200, '{"items":[]}', []],
    [200, '{}', []],
    [200, '{"items":[7]}', 'unknown'],
    [500, '{}', 'unknown'],
  ],
  'information/detail': [
    [200, '{"event":{"rm_id":1}}', { event: { rm_id: 1 } }],
    [200, '{}', 'unknown'],
    [404, '{}', 'refused'],
  ],
});
