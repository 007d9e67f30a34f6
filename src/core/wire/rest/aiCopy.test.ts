import { exampleAnswers, PAGE } from '../exampleAnswers';

exampleAnswers({
  aiGenerateEvent: [
    [200, '{"openHour":"09:00"}', { openHour: '09:00' }],
    [200, '{"title":"소금빵 반값"}', { title: '소금빵 반값' }],
    [200, '{}', 'unknown'],
    [200, 'OK', 'unknown'],
    [400, '{"message":"내용을 적어 주세요."}', 'refused'],
    [500, PAGE, 'unknown'],
  ],
  'ai/event-instructions': [
    [201, '{"ok":true}', { ok: true }],
    [503, '', 'notOffered'],
    [404, 'Cannot POST /ai/event-instructions', 'notOffered'],
    [404, PAGE, 'unknown'],
    [500, '{}', 'unknown'],
  ],
  recommendTitleFromGPT: [
    [200, '["소금빵 반값"]', ['소금빵 반값']],
    [200, '{"title":"소금빵 반값"}', { title: '소금빵 반값' }],
    [200, '', ''],
    [404, '{}', 'refused'],
  ],
  recommendCopywriteFromGPT: [[200, '"갓 구운 빵"', '갓 구운 빵']],
  recommendIntroduceFromGPT: [[500, '{}', 'unknown']],
  recommendSelectionFromGPT: [
    [200, '{"recommendSelection":["빵"]}', { isStored: false, subject: '', choices: ['빵'] }],
    [200, '{}', { isStored: false, subject: '', choices: [] }],
    [500, '{}', 'unknown'],
  ],
});
