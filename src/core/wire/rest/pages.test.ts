import { exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  readWebPage: [
    [200, '{"html":"<title>빵</title>"}', { html: '<title>빵</title>' }],
    [200, '{}', 'unknown'],
    [400, '{}', 'refused'],
  ],
});
