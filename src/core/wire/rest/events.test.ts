import { exampleAnswers, PAGE } from '../exampleAnswers';

const named = { name: '', nick: '', about: '', namedByPost: false, isNeighbour: false };
const room = { topic: 't1', isKnown: false, advertiserId: '', createdAt: '', ...named };

exampleAnswers({
  'reward-market/live-events': [
    [200, '{"ok":true,"events":[{"rmId":1}]}', [{ rmId: 1 }]],
    [201, '{"ok":1,"events":[]}', []],
    [200, '{"events":[]}', 'unknown'],
    [200, '{"ok":true}', 'unknown'],
    [404, '{}', 'refused'],
  ],
  loadHomeEventList: [
    [200, '{"eventList":[{"rm_id":1}]}', { events: [{ rm_id: 1 }], marked: null }],
    [200, '{"tagEventList":[],"favorEventIdList":[1,"2"]}', { events: [], marked: ['1', '2'] }],
    [200, '[]', { events: [], marked: null }],
    [200, '{}', { events: [], marked: null }],
    [200, '{"success":false,"eventList":[]}', 'refused'],
    [500, '{}', 'unknown'],
  ],
  loadNearbySmallShops: [
    [200, '{"shops":[]}', { shops: [] }],
    [503, '{"code":"SOURCE_UNAVAILABLE"}', { code: 'SOURCE_UNAVAILABLE' }],
    [503, '{}', 'unknown'],
    [200, '', 'unknown'],
  ],
  loadEvent: [
    [200, '{"title":"소금빵"}', { title: '소금빵' }],
    [404, '{}', 'gone'],
    [404, PAGE, 'unknown'],
    [403, PAGE, 'unknown'],
    [500, '{}', 'unknown'],
  ],
  loadAdvertiserEditEvent: [
    [200, '{}', {}],
    [404, '', 'gone'],
    [404, PAGE, 'unknown'],
    [404, 'Cannot POST /loadAdvertiserEditEvent', 'unknown'],
  ],
  changeEventFavor: [
    [200, '{"isFavor":1}', true],
    [200, '{"isFavor":false}', false],
    [200, '{}', 'unknown'],
    [500, '{}', 'unknown'],
  ],
  createChatInquiry: [
    [200, '{"topic":"t1"}', room],
    [404, '{"ok":false,"topic":"t1"}', { ...room, isKnown: true }],
    [404, '{}', 'refused'],
    [400, '{"message":"내 이벤트입니다."}', 'told'],
    [200, '{}', 'unknown'],
  ],
  'reward-market/event-advertisement': [
    [200, '{"success":true,"data":{"scenes":[]}}', { scenes: [] }],
    [200, '{"data":{"scenes":[]}}', 'unknown'],
    [200, '{"success":true}', 'unknown'],
    [500, '{}', 'unknown'],
  ],
});
