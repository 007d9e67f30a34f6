/*
 * Checks the type and word filters together on events that went through `readEvent`.
 */
import { readEvent } from '@/event/eventRecord';
import { filterCommunityWorkspace } from './filterCommunityWorkspace';

test('own events are found by their type and by what they say', () => {
  const events = [
    { rm_id: 1, rm_event_kind: 'community', rm_community_type: 'hiring', rm_title: '주말 직원', rm_host: '정자 국밥' },
    { rm_id: 2, rm_event_kind: 'community', rm_title: '벼룩시장' },
    { rm_id: 3, rm_event_kind: 'commerce', rm_community_type: 'hiring', rm_title: '국밥 반값' },
  ].map(readEvent);
  // Returns the numbers that are left. Event 3 has the type hiring but is commerce, so 'hiring'
  // finds only 1; the padded word matches 1 by host and 3 by title.
  const found = (filter: object) => filterCommunityWorkspace(events, filter).map(({ rmId }) => rmId);
  expect([found({}), found({ type: 'community' }), found({ type: 'hiring' }), found({ query: ' 국밥 ' })]).toEqual([
    [1, 2, 3],
    [1, 2],
    [1],
    [1, 3],
  ]);
});
