import { BY_STATUS, exampleAnswers, PAGE } from '../exampleAnswers';

exampleAnswers({
  deleteEvent: [...BY_STATUS.slice(0, -1), [500, '{}', 'failed'], [502, PAGE, 'unknown']],
});
