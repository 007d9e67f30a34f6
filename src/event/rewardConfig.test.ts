/*
 * These tests pin how rows of several shapes become a `RewardConfig`, and what is shown from it.
 * Each parsed config is compared whole, then handed on to `isRewardApprovedVisible` and
 * `buildRewardBenefitCardCopy`.
 */
import { buildRewardBenefitCardCopy, isRewardApprovedVisible, parseRewardConfig } from './rewardConfig';

/**
 * What a row yields when it says nothing of its own: a disabled offer that still names the usual
 * 40 points. The cases below override single fields of it.
 */
const off = { reward_enabled: false, reward_type: 'visit', reward_point: 40 };

test.each([
  [null, off],
  ['40', off],
  [{ reward_enabled: 'false', reward_type: '  ', reward_point: '' }, off],
  [
    { quillora_reward: { reward_enabled: true, reward_type: 'photo', reward_point: 20 } },
    { reward_enabled: true, reward_type: 'photo', reward_point: 20 },
  ],
  // The row's own word counts, also when it is "no".
  [
    { reward_enabled: false, reward_point: '80', quillora_reward: { reward_enabled: true } },
    { ...off, reward_point: 80 },
  ],
  // Members are promised what the server pays, whatever advertisers can choose.
  [{ reward_point: '1,050' }, { ...off, reward_point: 1050 }],
  [{ incentive: '+80P' }, { ...off, reward_point: 80 }],
  [{ eventKind: 'community' }, { ...off, reward_point: 0 }],
])('%j offers %j', (row, config) => expect(parseRewardConfig(row)).toEqual(config));

test('an offer shows while its event runs, or comes from a list of running ones', () => {
  const config = parseRewardConfig({ reward_enabled: true });
  const shown = ['', 'run', ' RUN ', 'stop', 'pending'].filter((state) => isRewardApprovedVisible(config, state));
  expect(shown).toEqual(['', 'run', ' RUN ']);
  // The first offer fails because it is not enabled, the second because it pays 0 points, although
  // both events run.
  const none = [{}, { reward_enabled: true, reward_point: 0 }].map(parseRewardConfig);
  expect(none.map((offer) => isRewardApprovedVisible(offer, 'run'))).toEqual([false, false]);
});

// `coupon` has no entry among the options or the deeds, so the title falls back to the first
// option.
test('a type that only the server knows is described in general words', () => {
  const copy = buildRewardBenefitCardCopy(parseRewardConfig({ reward_type: 'coupon' }));
  expect([copy.title, copy.description]).toEqual(['방문 인증', '참여하면 포인트가 적립됩니다.']);
});
