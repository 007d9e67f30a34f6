import { getWorkflowHorizontalInset } from './inset';
import { stagesOf } from './stagesOf';

test.each([
  [undefined, 29],
  [0, 29],
  [306, 24],
  [307, 25],
  [393, 31],
  [493, 39],
  [1024, 40],
])('a window %s wide leaves %d free at both sides', (width, inset) => {
  expect(getWorkflowHorizontalInset(width)).toBe(inset);
});

test.each([
  { steps: ['인증', '', '약관'], at: 2, reads: '2/2', states: ['done', 'current'] },
  { steps: ['인증', '약관'], at: 9, reads: '2/2', states: ['done', 'current'] },
  { steps: ['인증', '약관'], at: 'soon', reads: '1/2', states: ['current', 'ahead'] },
  { steps: ['인증', '약관'], at: '2', reads: '2/2', states: ['done', 'current'] },
  { steps: undefined, at: 3, reads: '1/1', states: [] },
])('step $at of $steps stands at $reads', ({ steps, at, reads, states }) => {
  const { stages, current, total } = stagesOf(steps, at);
  expect(`${current}/${total}`).toBe(reads);
  expect(stages.map((stage) => stage.state)).toEqual(states);
});
