import {
  ADVERTISER_COST_PER_PARTICIPANT,
  ADVERTISER_PACKAGE_CARDS,
  type AdvertiserPackageCard,
  POINT_PER_PARTICIPANT,
} from '@/core/constants/adPackages';
import { TEXT_LIMITS } from '@/core/constants/eventTexts';
import { thousandsSeparator, wonOf } from '@/core/values/money';
import { withParticle } from '@/core/values/withParticle';
import { shownRate } from './discountRate';

/** One of the service's own advertising packages: prepaid Pay for a number of participations. */
interface IncentivePackageRule {
  names: string[];
  price: number;
  participationCount: number;
}

const NAMES: Record<AdvertiserPackageCard['type'], string[]> = {
  starter: ['스타터', 'starter'],
  basic: ['베이직', 'basic'],
  standard: ['스탠다드', 'standard'],
  pro: ['프리미엄', 'premium'],
};

const PACKAGES: IncentivePackageRule[] = ADVERTISER_PACKAGE_CARDS.map(({ type, priceKrw, maxParticipants }) => ({
  names: NAMES[type],
  price: priceKrw,
  participationCount: maxParticipants,
}));

/** A shop sells "프리미엄 한우" and coffee for 5,000 won too: only a package's own name makes a package. */
export function resolveIncentivePackageRule(productName: string): IncentivePackageRule | undefined {
  const name = productName.replace(/퀼로라|인센티브|패키지|\s/g, '').toLowerCase();
  return PACKAGES.find(({ names }) => names.includes(name));
}

export const isIncentivePackage = (productName: string): boolean =>
  resolveIncentivePackageRule(productName) !== undefined;

/** A package by its whole name; a dish keeps its own. */
export const incentivePackageName = (name: string): string =>
  name.includes('인센티브') || !isIncentivePackage(name) ? name : `인센티브 ${name.replace(/\s*패키지$/, '')} 패키지`;

interface PackageOffer {
  productName: string;
  salePercent?: string;
  salePrice?: string;
  /** Which of the three texts; counting on begins anew. */
  variant?: number;
}

type Write = (product: string, price: string, count: string, offer: string) => string[];

const FEATURES: Write[] = [
  (product, price, count) => [
    '앱 설치·광고주 등록·모바일 키오스크 생성은 무료입니다.',
    '첫 등록 시 10명분 1,000 Pay를 제공합니다.',
    `${withParticle(product, '은/는')} ${price} Pay 퀼로라페이로 최대 ${count}명을 운영합니다. Pay는 이벤트 등록·홍보·직거래에 필수입니다.`,
    `정답자 1명마다 ${ADVERTISER_COST_PER_PARTICIPANT} Pay·고객 +${POINT_PER_PARTICIPANT}P를 적용하고 주문·배달·예약으로 연결합니다.`,
  ],
  (_product, price, count) => [
    '퀼로라 앱이 전국 사용자에게 실시간 SNS·Push로 이벤트를 알립니다.',
    `${price} Pay 퀼로라페이로 정답자 최대 ${count}명에게 +${POINT_PER_PARTICIPANT}P를 지급하고 1명마다 ${ADVERTISER_COST_PER_PARTICIPANT} Pay를 사용합니다.`,
  ],
  (product, price, count) => [
    '무료 앱 설치와 광고주 등록으로 모바일 키오스크를 바로 만드세요.',
    `첫 등록 1,000 Pay부터 ${product} ${price} Pay·최대 ${count}명까지 운영할 수 있습니다.`,
  ],
];

const INTRODUCTIONS: Write[] = [
  (_product, _price, _count, offer) => [
    '퀼로라 앱 설치와 광고주 등록, 모바일 키오스크 생성은 모두 무료입니다. 첫 등록 시 10명분 1,000 Pay 퀼로라페이도 무료로 제공합니다.',
    `Pay 퀼로라페이는 실시간 이벤트 등록·노출, 가게 홍보와 모바일 키오스크 직거래에 사용하는 서비스 내 디지털 화폐입니다. ${offer} 고객 1명은 이벤트마다 1회 참여합니다.`,
    `전국 이벤트 허브가 SNS·Push로 알리고 광고 전체 확인·퀴즈 정답을 검증합니다. 정답자 1명마다 ${ADVERTISER_COST_PER_PARTICIPANT} Pay를 사용해 +${POINT_PER_PARTICIPANT}P를 지급하고 주문·배달·예약으로 연결합니다.`,
  ],
  (product, price, count) => [
    '비용 부담 없이 퀼로라 앱을 설치하고 광고주로 등록해 모바일 키오스크를 만들 수 있습니다. 첫 등록 혜택으로 1,000 Pay를 제공합니다.',
    `${withParticle(product, '은/는')} ${price} Pay 퀼로라페이를 제공하며 검증된 정답자 1명마다 ${ADVERTISER_COST_PER_PARTICIPANT} Pay를 사용해 최대 ${count}명을 운영합니다.`,
    '전국 SNS·Push와 이동형 키오스크가 광고 확인부터 즉시 주문, 배달과 예약까지 연결합니다.',
  ],
  (_product, _price, _count, offer) => [
    '앱 설치, 광고주 등록과 모바일 키오스크 만들기까지 무료로 시작합니다. 첫 광고주 등록 시 10명 참여 권한도 함께 받습니다.',
    `전국 이벤트 허브의 실시간 SNS·Push로 알리고 광고를 끝까지 본 퀴즈 정답 참여만 확인합니다. ${offer}`,
    '매장을 벗어나도 모바일 키오스크에서 바로 주문·배달·예약할 수 있어 관심을 실제 거래 기회로 바꿉니다.',
  ],
];

function writePackageText(texts: Write[], mostLetters: number, offered: PackageOffer): string {
  const { productName, salePercent, salePrice, variant = 0 } = offered;
  const rule = resolveIncentivePackageRule(productName);
  if (!rule) return '';
  const price = thousandsSeparator(rule.price);
  const count = thousandsSeparator(rule.participationCount);
  const percent = shownRate(salePercent);
  const sale = wonOf(salePrice);
  const offer =
    percent && sale
      ? `${price} Pay 퀼로라페이를 ${percent}% 할인된 ${thousandsSeparator(sale)}원에 충전해 최대 ${count}명의 고객 참여를 운영할 수 있습니다.`
      : `${price} Pay 퀼로라페이로 최대 ${count}명의 고객 참여를 계획하고 운영할 수 있습니다.`;
  const write = texts[Math.abs(variant) % texts.length] as Write;
  return write(productName.trim(), price, count, offer).join('\n').slice(0, mostLetters);
}

/** The text that stands for a package's advantages; empty for every other product. */
export const buildIncentivePackageFeatureCopy = (offered: PackageOffer): string =>
  writePackageText(FEATURES, TEXT_LIMITS.copywrite.registration, offered);

export const buildIncentivePackageIntroduction = (offered: PackageOffer): string =>
  writePackageText(INTRODUCTIONS, 500, offered);
