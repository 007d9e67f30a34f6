import { exampleAnswers, PAGE } from '../exampleAnswers';

exampleAnswers({
  'admin/sales-agencies': [
    [200, '{"ok":true}', { ok: true }],
    [200, '{"ok":1,"agencies":[]}', { ok: 1, agencies: [] }],
    [200, '{"agencies":[]}', 'unknown'],
    [403, '{"ok":false,"message":"권한이 없습니다."}', 'refused'],
    [404, PAGE, 'unknown'],
  ],
});
