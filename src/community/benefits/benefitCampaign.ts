import { type Row, readNumber, readRows, readText } from '@/core/values/read';

/** A partner's campaign, in which members earn points. */
export interface BenefitCampaignRow {
  campid: number;
  ctvid: number;
  /** Its billing model, counted from 1. */
  bm: number;
  price: number;
  name: string;
  iconurl: string;
  /** Its pictures, in order. */
  ctv: { url: string }[];
  /** How to take part, and what for: empty where there is nothing to say. */
  joindesc: string;
  rewarddesc: string;
  participantCount?: number;
}

export const readBenefitCampaign = (row: Row): BenefitCampaignRow => ({
  campid: readNumber(row, 'campid') ?? 0,
  ctvid: readNumber(row, 'ctvid') ?? 0,
  bm: readNumber(row, 'bm') ?? 0,
  price: readNumber(row, 'price') ?? 0,
  name: readText(row, 'name'),
  iconurl: readText(row, 'iconurl'),
  ctv: readRows(row, 'ctv').flatMap((picture) => {
    const url = readText(picture, 'url');
    return url ? [{ url }] : [];
  }),
  joindesc: readText(row, 'joindesc'),
  rewarddesc: readText(row, 'rewarddesc'),
  participantCount: readNumber(row, 'participantCount') ?? undefined,
});

/** The billing models, in the order of their numbers. */
export const benefitType = [
  { terminology: 'CPA', means: '캠페인 참여' },
  { terminology: 'CPE', means: '캠페인 참여' },
  { terminology: 'CPI', means: '앱설치' },
  { terminology: 'CPS', means: '상품 구매' },
  { terminology: 'CPSNS', means: 'SNS 참여' },
  { terminology: 'CPCV', means: '동영상 시청' },
  { terminology: 'CPM', means: '노출' },
  { terminology: 'CPC', means: '클릭' },
  { terminology: '', means: '' },
  { terminology: '기타', means: '기타' },
] as const;

export const billingModelOf = ({ bm }: Pick<BenefitCampaignRow, 'bm'>) => benefitType[bm - 1];

export const isSale = (campaign: Pick<BenefitCampaignRow, 'bm'>) => billingModelOf(campaign)?.terminology === 'CPS';

/** The member gets four fifths of the price, rounded up. */
export const rewardPoints = ({ price }: Pick<BenefitCampaignRow, 'price'>) => Math.ceil((price * 4) / 5);
