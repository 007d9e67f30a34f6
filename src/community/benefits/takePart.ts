import { callServer } from '@/core/http/callServer';
import { tell, toast } from '@/core/notice';
import { ownKey } from '@/core/storage/entryKey';
import { loadText, removeItem, saveText } from '@/core/storage/keyValueStore';
import { PAGE_SCHEMES, schemeOf } from '@/platform/linkScheme';
import { canOpenLink, openLink } from '@/platform/links';
import { advertisingId, askForTracking, isTrackingAllowed } from '@/platform/tracking';
import { loadPointBalance } from '@/wallet/pointBalance';
import { type BenefitCampaignRow, billingModelOf } from './benefitCampaign';

/** They have joined, and nothing has opened the page where the campaign takes place. */
interface UnopenedPage {
  landing: string;
}

/** How far the member has come with a campaign. */
export type Participation = 'none' | 'requested' | 'done' | UnopenedPage;

const PAID = '캠페인 포인트 적립이 완료되었습니다.';
const UNPAID = '캠페인 포인트 적립이 실패하였습니다.';

/** The server may have paid although it hasn't said so: a failure would be untrue. */
const tellUnconfirmed = () => toast('적립 결과를 확인하지 못했어요. 잠시 후 다시 눌러 주세요.');

const PAGES = [...PAGE_SCHEMES, 'market'];

async function openCampaign(landing: string): Promise<Participation> {
  if (await openLink(landing, PAGES)) return 'requested';
  // Another press opens what a browser held back, and never what nothing here can open.
  const canOpen = PAGES.includes(schemeOf(landing)) && (await canOpenLink(landing));
  toast(`캠페인 페이지를 열지 못했어요.${canOpen ? ' 다시 눌러 주세요.' : ''}`);
  return canOpen ? { landing } : 'requested';
}

/** A refusal doesn't stop the member: the campaign's owner then gets only what the phone tells every app. */
async function askToBeRecognised(): Promise<void> {
  if ((await isTrackingAllowed()) || (await askForTracking())) return;
  await tell('', '추적 권한을 허용해 주세요.');
}

/** Where the page of a campaign stands that the member has joined and not been paid for yet. */
const landingKeyOf = (campId: number) => ownKey(`quillora:joined-benefit:${campId}`);

/** Signs the member up, and leads them to where the campaign takes place. */
export async function requestParticipationBenefit({ campid, ctvid }: BenefitCampaignRow): Promise<Participation> {
  await askToBeRecognised();
  const request = { campId: campid, adId: await advertisingId(), os: 'android', ctvId: ctvid };
  const reply = await callServer('requestParticipationBenefit', request, { signal: null });
  if (reply.is !== 'done') {
    if (reply.is === 'unknown' && reply.lost) toast('서버와 연결하지 못했어요. 잠시 후 다시 눌러 주세요.');
    else await tell('캠페인 참여 확인 오류.', '다른 캠페인을 참여해주세요.');
    return 'none';
  }
  const { isJoined, landing, reason } = reply.said;
  if (isJoined) {
    await saveText(landingKeyOf(campid), landing).catch(() => {});
    return openCampaign(landing);
  }
  if (reason === '중복 참여') {
    // A member who joined earlier and left before they were paid goes on from there.
    const known = landing || (await loadText(landingKeyOf(campid)).catch(() => null));
    return known === null ? 'done' : openCampaign(known);
  }
  await tell('참여할 수 없는 캠페인입니다.', reason);
  return 'none';
}

async function endPaid(campId: number, title: string): Promise<Participation> {
  await removeItem(landingKeyOf(campId));
  await tell(title, PAID);
  return 'done';
}

/** Stands there while the points of a campaign have been asked for, and nobody knows whether they were paid. */
const askedKeyOf = (campId: number) => ownKey(`quillora:asked-benefit:${campId}`);

async function confirmParticipationBenefit(campId: number): Promise<Participation> {
  const asked = askedKeyOf(campId);
  const wasAsked = (await loadText(asked).catch(() => null)) !== null;
  await saveText(asked, 'yes').catch(() => {});
  const request = { campId, adId: await advertisingId() };
  const reply = await callServer('confirmParticipationBenefit', request, { signal: null });
  if (reply.is === 'unknown') {
    tellUnconfirmed();
    return 'requested';
  }
  // Points are paid once: an earlier try has brought them, and its answer got lost. Should the refusal mean something else,
  // the member still finds the way back here.
  if (reply.is === 'refused' && reply.why === 'conflict' && wasAsked) return 'done';
  await removeItem(asked);
  if (reply.is === 'done') return endPaid(campId, '적립 완료');
  await tell('적립 실패', UNPAID);
  return 'requested';
}

async function confirmInstallationBenefit(campId: number, ctvId: number): Promise<Participation> {
  const request = { campId, adId: await advertisingId(), ctvId, os: 'android' };
  const reply = await callServer('confirmInstallationBenefit', request, { signal: null });
  if (reply.is === 'done' && reply.said.isPaid) return endPaid(campId, '설치확인 완료');
  if (reply.is === 'unknown') tellUnconfirmed();
  else await tell('설치확인 실패', reply.is === 'done' ? '이미 참여한 캠페인 입니다.' : UNPAID);
  return 'requested';
}

/**
 * Has the points paid. An installed app is proved in another way than everything else. Until the server has paid, the
 * member can go on asking: they have joined, and may not do so again.
 */
export async function confirmBenefit(campaign: BenefitCampaignRow): Promise<Participation> {
  const isInstallation = billingModelOf(campaign)?.terminology === 'CPI';
  const reached = await (isInstallation
    ? confirmInstallationBenefit(campaign.campid, campaign.ctvid)
    : confirmParticipationBenefit(campaign.campid));
  if (reached === 'done') void loadPointBalance();
  return reached;
}

/** Does what the campaign's one button stands for by now. */
export function goOn(participation: Participation, campaign: BenefitCampaignRow): Promise<Participation> {
  if (participation === 'requested') return confirmBenefit(campaign);
  return typeof participation === 'object'
    ? openCampaign(participation.landing)
    : requestParticipationBenefit(campaign);
}
