import { confirm, tell } from '@/core/notice';
import { isSameData } from '@/core/values/canonicalText';
import { askCandidacy } from '@/event/candidates/askCandidacy';
import { mayBeForCandidate } from '@/event/candidates/campaignWords';
import { leftOfPledge } from '@/event/candidates/pledgesInTexts';
import { isRegionCommunicationUserRow } from '@/event/eventKind';
import { CHECK_TEXTS, tellOutdated } from '@/event/outdatedTexts';
import { tellOtherOffer } from '@/eventForm/copy/offerRefusal';
import { readApprovedMenus } from '@/eventForm/offer/approvedMenus';
import { isForSale } from '@/eventForm/offer/soldInNews';
import { detailsRefusal } from '@/eventForm/shop/detailsRefusal';
import { knownKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { t } from '@/ui/copy/t';
import { electionRefusal } from '../election/electionBlock';
import { hasOwnSummary } from '../election/electionChanges';
import { arePledgesAlike, findWithdrawnPledges } from '../election/electionTexts';
import { closedRefusal } from '../period/periodRules';
import { findFormerOffer, findUntrueOffers } from '../texts/offerAfterEdit';
import { findFormerDays } from '../texts/periodAfterEdit';
import { soldAfterEdit, soldRefusal } from '../texts/soldAfterEdit';
import { doubtIn } from '../texts/titleAfterEdit';
import type { EditableEvent } from './editableEvent';
import {
  type AskedText,
  type Changes,
  type EditedEvent,
  eventWithChanges,
  noteAgreed,
  noteForNoCandidate,
} from './editedEvent';

/** Said before and after: an event that runs is off the market meanwhile. Nobody sees a candidate's outside the election. */
export const reviewNotice = ({ election_mode, election_meta }: EditableEvent) =>
  !election_mode && election_meta
    ? '선거 모드를 다시 켤 때까지 어느 목록에도 보이지 않습니다.'
    : `수정한 내용을 다시 심사하며, 승인될 때까지 ${election_mode ? '유권자' : '손님'}에게 보이지 않습니다.`;

/** Where each text is changed: on a page of its own, or in the editor itself. */
const TEXT_PAGES = {
  title: ['이벤트 제목', 'EventEditTitle'],
  copywrite: ['이벤트 특징', 'EventEditCopywrite'],
  introduce: ['상세내용', 'EventEditIntroduce'],
  benefit: ['추가 안내', 'EventEditCommon'],
  profileText: ['후보자 소개글(프로필)', 'stay'],
  pledgeSummary: ['공약 요약', 'stay'],
} as const satisfies Record<AskedText, [name: string, page: string]>;

type TextPage = (typeof TEXT_PAGES)[AskedText][1];

const NO_PROMOTION = '이대로 저장하면 선거판에서 빠지고, 선거 모드를 다시 켤 때까지 어느 목록에도 보이지 않습니다.';

const MUST_MEND = { yes: '고칠게요', no: '취소' };
const MAY_MEND = { yes: '고칠게요', no: '그대로 둘게요' };

const textIn = ({ election_meta, ...event }: EditableEvent, field: AskedText) =>
  field === 'profileText' || field === 'pledgeSummary' ? election_meta?.[field] : event[field];

/** Whether a text and all that it may tell of are as they were. */
const isAsItWas = (field: AskedText, then: EditableEvent, event: EditableEvent): boolean =>
  isSameData(
    [textIn(then, field), then.originPrice, then.salePrice],
    [textIn(event, field), event.originPrice, event.salePrice],
  ) && arePledgesAlike(then, event);

/** Whether its advertiser has left a text as it is, and nothing that it tells of has changed since. */
function isAgreed(field: AskedText, { agreed, changed }: EditedEvent): boolean {
  const then = agreed?.[field];
  return then !== undefined && isAsItWas(field, then, changed);
}

/** The texts in which something is left of a former offer or of a withdrawn pledge. */
function findOutdated(edited: EditedEvent) {
  const { saved, changed } = edited;
  const former = findFormerOffer(saved, changed);
  const found: { field: AskedText; left: string }[] = [];
  if (former) {
    const amount = former.words.endsWith('%') ? '할인율' : '가격';
    found.push({ field: former.field, left: `이전 ${amount}(${former.words})이` });
  }
  for (const { field, words } of changed.election_mode ? [] : findFormerDays(saved, changed)) {
    found.push({ field, left: `이전 기간(${words})이` });
  }
  const { election_meta: block } = changed;
  if (block && hasOwnSummary(block) && !isAsItWas('pledgeSummary', saved, changed)) {
    found.push({ field: 'pledgeSummary', left: '공약을 고치기 전에 쓴 글이' });
  }
  for (const { field, pledge } of findWithdrawnPledges(saved, changed)) {
    found.push({ field, left: leftOfPledge(pledge) });
  }
  return found.filter(({ field }) => !isAgreed(field, edited));
}

/** What a new title says of the sale beside its price. A candidate sells nothing. */
const findDoubt = ({ saved, changed }: Changes): string =>
  changed.election_meta ? '' : doubtIn(saved, changed, readApprovedMenus(knownKioskMenu()).menus);

/** Of what the event has said before, its advertiser was asked when they registered it. */
const asksForCandidate = ({ saved, changed, loaded, isForNoCandidate = false }: EditedEvent): boolean =>
  !isForNoCandidate &&
  !changed.election_meta &&
  !isRegionCommunicationUserRow(loaded) &&
  mayBeForCandidate(changed) &&
  !mayBeForCandidate(saved);

/** Whether the changes go out now. Otherwise the page on which the advertiser mends something first, or `stay`. */
export async function checkBeforeSaving(
  edited: EditedEvent,
): Promise<'save' | 'EventEditHour' | 'ElectionList' | TextPage> {
  const { saved, changed } = edited;
  const { coordinate, ...shop } = changed;
  const refusal = coordinate ? electionRefusal(saved, changed) : detailsRefusal({ ...shop, coordinate: '' });
  if (refusal || !coordinate) {
    await tell('', refusal);
    return 'stay';
  }
  if (asksForCandidate(edited)) {
    const way = await askCandidacy();
    if (way !== 'goOn') return way;
    noteForNoCandidate();
  }
  const isTakenOut = saved.election_mode && !changed.election_mode;
  if (isTakenOut) {
    const isMeant = await confirm('선거 모드를 껐어요', NO_PROMOTION, {
      yes: '끄고 저장하기',
      no: '돌아가기',
      destructive: true,
    });
    if (!isMeant) return 'stay';
  }
  const closed = closedRefusal(edited);
  if (closed) return (await confirm('', closed, MUST_MEND)) ? 'EventEditHour' : 'stay';
  const shown = eventWithChanges(edited);
  const sold = await soldAfterEdit(shown, saved, changed);
  // What has no question of its own is agreed to together with the title.
  const where = sold && sold.field in TEXT_PAGES ? (sold.field as AskedText) : 'title';
  if (sold && (sold.isCertain || !isAgreed(where, edited))) {
    const page = sold.field === where ? TEXT_PAGES[where][1] : 'EventEditCommon';
    if (sold.isCertain || (await isForSale(sold.text))) {
      return (await confirm('', soldRefusal(sold.text), MUST_MEND)) ? page : 'stay';
    }
    noteAgreed([where], changed);
  }
  // It may be the price of other customers or of another dish.
  const untrue = findUntrueOffers(saved, changed, shown.promotionLabel);
  for (const { field, words } of untrue) {
    if (isAgreed(field, edited)) continue;
    const [name, page] = TEXT_PAGES[field];
    if (await confirm(CHECK_TEXTS, tellOtherOffer(name, words), MAY_MEND)) return page;
    noteAgreed([field], changed);
  }
  const asked: AskedText[] = untrue.map(({ field }) => field);
  const doubt = asked.includes('title') || isAgreed('title', edited) ? '' : findDoubt(edited);
  if (doubt) {
    const told = `이벤트 제목이 지금 파는 상품, 가격, 기간과 맞는지 확인해 주세요. ‘${doubt}’`;
    if (await confirm(CHECK_TEXTS, told, MAY_MEND)) return TEXT_PAGES.title[1];
    noteAgreed(['title'], changed);
    asked.push('title');
  }
  // Who has just left a text as it is isn't asked about it once more.
  const outdated = findOutdated(edited).filter(({ field }) => !asked.includes(field));
  const [first] = outdated;
  if (first) {
    const told = tellOutdated(outdated.map(({ field, left }) => ({ name: TEXT_PAGES[field][0], left })));
    if (await confirm(CHECK_TEXTS, `${told} 함께 고칠까요?`, MAY_MEND)) return TEXT_PAGES[first.field][1];
    noteAgreed(
      outdated.map(({ field }) => field),
      changed,
    );
  }
  const question = [t('RM_ADEVENTPAGEEDIT_4F869DAD'), reviewNotice(changed)].join('\n');
  const answers = { yes: t('RM_ADEVENTPAGEEDIT_D7EBE924'), no: t('COMMON_NO') };
  return (await confirm(t('RM_ADEVENTPAGEEDIT_E7D09AC1'), question, answers)) ? 'save' : 'stay';
}
