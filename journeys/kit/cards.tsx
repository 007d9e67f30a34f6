/*
 * Shows the cards of events and candidates with invented rows, from an ordinary one to those that
 * strain the layout. A row passes through `readEvent`, or through
 * `normalizeElectionRowToEventCard` for a candidate, before a card gets it, so the pages cover
 * that conversion as well as the drawing. The other rows are spread from `BREAD`, and a change
 * there reaches them wherever they don't override it. The table at the end gives each page the
 * name under which the gallery finds it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { RewardMarketEventRow } from '@/core/wire/rest/eventRow';
import { normalizeElectionRowToEventCard } from '@/event/candidates/normalizeElectionRowToEventCard';
import { MyRewardMarketColumnEvent } from '@/event/cards/MyRewardMarketColumnEvent';
import { RewardMarketColumnEvent } from '@/event/cards/RewardMarketColumnEvent';
import { readEvent } from '@/event/eventRecord';
import { RewardMarketRowEvent } from '@/event/waiting/RewardMarketRowEvent';
import { RewardMarketBanner } from '@/market/waiting/RewardMarketBanner';

/**
 * The two prices differ in form on purpose of coverage: one is a number, the other a text with
 * comma and unit, and `readEvent` gets both.
 */
const BREAD: RewardMarketEventRow = {
  rm_id: 1,
  rm_state: 'run',
  rm_title: '갓 구운 소금빵 다섯 개',
  rm_product_name: '소금빵 5개 묶음',
  rm_origin_price: 15000,
  rm_sale_price: '12,000원',
  rm_sdate: '2027-03-01',
  rm_edate: '2027-03-31',
  createdAt: '2027-02-26T00:05:00Z',
  ad_business_name: '정자동빵집',
  ad_latitude: 37.3661,
  ad_longitude: 127.1086,
  rm_phonenumber: '031-711-0101',
  rm_images: 'uploads/eventimg/event5001',
  reward_point: 40,
  isFavor: true,
};

/**
 * Long wording in title, product and shop name, prices of six and seven digits, and no picture.
 */
const WORDY: RewardMarketEventRow = {
  ...BREAD,
  rm_id: 2,
  rm_title: '분당정자점 개점 열 돌을 함께 축하해 주시는 이웃 손님 모두에게 드리는 아침 식사 한 상',
  rm_product_name: '우리밀 통식빵과 무화과잼, 제주 당근 수프와 따뜻한 커피 두 잔까지 모두 담은 아침 한 상 꾸러미',
  rm_promotion_label: '2+1',
  rm_origin_price: 1234000,
  rm_sale_price: 987000,
  ad_business_name: '할머니가 새벽마다 손으로 빚는 정자동 우리밀빵집 분당본점',
  rm_images: null,
  isFavor: false,
};

/**
 * Keeps the picture, prices and dates of `BREAD`, but has neither a product nor a shop name; what
 * identifies the candidate stands in `election_meta`.
 */
const CANDIDATE = {
  ...BREAD,
  rm_id: 3,
  election_mode: true,
  rm_title: '걷기 좋은 정자동을 만들겠습니다',
  rm_product_name: null,
  partyName: '이웃당',
  ad_business_name: '',
  election_meta: { candidateName: '김이웃', sgTypecode: 6, regionLabel: '성남시 분당구', number: 3 },
};

const bread = readEvent(BREAD);
const wordy = readEvent(WORDY);
const candidate = normalizeElectionRowToEventCard(CANDIDATE);

function Cards({ children }: { children: ReactNode }) {
  // The limit of 480 keeps a card about as wide as on a phone when the window is 768 or 1280 wide.
  return <View style={{ gap: 12, padding: 16, maxWidth: 480 }}>{children}</View>;
}

/**
 * After the plain and the wordy card come the edges: a price of 0 with another picture path, a
 * favourite that is null, and a row with nothing but a title.
 */
function Events() {
  return (
    <Cards>
      <RewardMarketColumnEvent item={bread} />
      <RewardMarketColumnEvent item={wordy} />
      <RewardMarketColumnEvent
        item={readEvent({ ...BREAD, rm_sale_price: 0, rm_images: 'uploads/eventimg/nothing' })}
      />
      <RewardMarketColumnEvent item={{ ...wordy, isFavor: null }} isPreview disabled />
      <RewardMarketColumnEvent item={readEvent({ rm_title: '상품 특별 할인' })} isPreview disabled />
    </Cards>
  );
}

function Candidates() {
  // The spread is shallow, so this `election_meta` replaces the whole one of `CANDIDATE`: name,
  // number and type code are gone, and only a long region is left.
  const longWinded = normalizeElectionRowToEventCard({
    ...CANDIDATE,
    election_meta: { regionLabel: '경기도 성남시 분당구 정자동·구미동·금곡동' },
    rm_title: WORDY.rm_title,
    rm_images: null,
    ad_business_name: '함께 걷는 우리 동네 이웃들의 생활정치 연합',
  });
  return (
    <Cards>
      <RewardMarketColumnEvent item={candidate} sortContextLabel="가까운 순" />
      <RewardMarketColumnEvent item={longWinded} />
      <RewardMarketColumnEvent item={candidate} listScope="election" />
      <RewardMarketColumnEvent item={longWinded} listScope="election" />
      <RewardMarketColumnEvent item={{ ...longWinded, isFavor: null }} listScope="election" isPreview disabled />
    </Cards>
  );
}

const REASON =
  '대표 사진에 다른 가게의 간판이 보입니다. 우리 가게 사진으로 수정해 주시고, 할인율도 메뉴판의 가격과 같게 맞춰 주세요. 다시 보내 주시면 하루 안에 확인하겠습니다.';

function OwnEvents() {
  // Each entry is laid over a full row and wins over it. Even places take `WORDY` and odd ones
  // `BREAD`, so the approved event, at place 1, is the bread. A card from an empty row follows
  // them.
  const states: Partial<RewardMarketEventRow>[] = [
    { review_status: 'pending_review', rm_state: 'review' },
    { review_status: 'approved' },
    { review_status: 'revision_requested', revision_note: REASON, rm_state: 'judge', rm_images: null },
    { review_status: 'rejected', reject_reason: '같은 행사가 이미 등록되어 있습니다.', rm_state: 'stop' },
    { rm_state: 'end', rm_is_except_product: true, rm_name: '정자동 플리마켓' },
  ];
  return (
    <Cards>
      {states.map((state, place) => (
        <MyRewardMarketColumnEvent
          key={state.review_status}
          item={readEvent({ ...(place % 2 ? BREAD : WORDY), ...state })}
        />
      ))}
      <MyRewardMarketColumnEvent item={readEvent({})} />
    </Cards>
  );
}

function Row() {
  return (
    <View style={{ gap: 16, padding: 16 }}>
      <RewardMarketBanner />
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <RewardMarketRowEvent event={bread} />
        <RewardMarketRowEvent event={wordy} />
      </View>
    </View>
  );
}

/**
 * `ownEvents` is measured without leave to shorten its text; the other three may end in an
 * ellipsis.
 */
export const cards: Record<string, () => ReactNode> = {
  events: Events,
  candidates: Candidates,
  ownEvents: OwnEvents,
  eventRow: Row,
};
