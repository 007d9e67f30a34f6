import { BY_STATUS, exampleAnswers } from '../exampleAnswers';

exampleAnswers({ makeBan: BY_STATUS });
