import { BY_STATUS, exampleAnswers } from '../exampleAnswers';

const nothing = { context: [], memoryMode: '' };
const message = { role: 'user', text: '안녕하세요' };

exampleAnswers({
  'ai/assist/register': [
    [200, '{}', nothing],
    [200, 'OK', nothing],
    [
      200,
      `{"context":[${JSON.stringify(message)},{"role":"system","text":"x"},null]}`,
      { ...nothing, context: [message] },
    ],
    [500, '{}', 'unknown'],
  ],
  'campaign/latest': [
    [200, '{"campaignId":3}', { campaignId: '3', status: '' }],
    [200, 'null', 'done'],
    [404, '{}', 'refused'],
  ],
  'campaign/context': [[200, '', 'done']],
  'campaign/status': BY_STATUS,
});
