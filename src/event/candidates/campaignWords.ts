/** Whether somebody may speak as a candidate. Others use these words, too: whoever says them is asked. */
export const maySpeakOfCandidacy = (text: string): boolean =>
  /후보(?!지|군|작)|출마|선거\s?홍보/.test(text) || isAboutCampaign(text);

const isAboutCampaign = (text: string): boolean => /(?<![가-힣])유세(?!트)|선거\s?운동/.test(text);

/**
 * Why an event of a shop can't say this; empty where it can. Whoever gives voters something for coming to a candidate
 * breaks the law, and nobody is paid for looking at one.
 */
export const campaignRefusal = (text: string): string =>
  isAboutCampaign(text) ? '유세나 선거운동에는 혜택을 걸 수 없어요. 후보자의 홍보는 ‘선거판’에서 등록해 주세요.' : '';
