/*
 * Checks the order of the marks, the inputs that get none, and the limit on how many are kept. The
 * tests share one module-level map, so marks carry over from one to the next.
 */
import {
  markParticipationMediaViewed,
  markParticipationQuizPassed,
  type PreviewMark,
  participationPreviewComplete,
} from './previewMarks';

const preview = (title: string, fields: Partial<PreviewMark> = {}): PreviewMark => ({
  ownerId: 1003,
  sourceDraftId: 'draft-1',
  input: { title },
  assetKeys: ['a', 'b'],
  ...fields,
});

test('a preview is complete once its media were watched and then its quiz passed', () => {
  const shown = preview('소금빵');
  expect(markParticipationQuizPassed(shown)).toBe(false);
  expect(markParticipationMediaViewed(shown)).toBe(true);
  expect(participationPreviewComplete(shown)).toBe(false);
  expect(markParticipationQuizPassed(shown)).toBe(true);
  expect(participationPreviewComplete(shown)).toBe(true);
  expect(participationPreviewComplete(preview('단팥빵'))).toBe(false);
  // Watching again sets a passed preview back to watched, so the quiz is due once more.
  markParticipationMediaViewed(shown);
  expect(participationPreviewComplete(shown)).toBe(false);
});

test.each([{ assetKeys: [] }, { assetKeys: ['a', ''] }, { ownerId: '' }, { sourceDraftId: undefined }])(
  'a preview with %j has no mark',
  (fields) => expect(markParticipationMediaViewed(preview('소금빵', fields))).toBe(false),
);

test('the oldest of more than twenty previews is forgotten', () => {
  // This sets 21 marks. The last finds 20 in the map and drops `빵 0`; the mark left by the first
  // test, if any, has gone just before, at `빵 19`.
  for (let number = 0; number <= 20; number += 1) markParticipationMediaViewed(preview(`빵 ${number}`));
  expect(markParticipationQuizPassed(preview('빵 0'))).toBe(false);
  expect(markParticipationQuizPassed(preview('빵 1'))).toBe(true);
});
