import { exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  stt: [
    [200, '{"text":" 오십오 퍼센트 "}', '오십오 퍼센트'],
    [201, '{"status":"success","transcript":"오십오 퍼센트"}', '오십오 퍼센트'],
    [200, '{"ok":true}', ''],
    [200, '{"ok":false,"text":"?"}', 'refused'],
    [503, '', 'unknown'],
  ],
});
