import { idState } from '@/core/atoms/member';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { rehearsesRegistrations } from '@/core/config/abilities';
import { APIfetchMediaRegistEvent } from '@/core/http/registerEvent';
import { checkOpen, currentSession, isOpen, type Session, sessionToken } from '@/core/http/session';
import { tell, toast } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readText } from '@/core/values/read';
import type { CSRegistEvent } from '@/core/wire/rest/sentEvent';
import { type ReplyOf, RULES } from '@/core/wire/rules';
import { followOffer } from '@/eventForm/copy/ownTexts';
import { type RegistrationForm, readForm, writeForm } from '@/eventForm/formFields';
import { introducesCompany } from '@/eventForm/introducesCompany';
import { readsTheSame } from '@/eventForm/joinForms';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { followKiosk } from '@/eventForm/offer/approvedMenus';
import { buildHybridApprovalPayload } from '@/eventForm/prefill/hybridDraft';
import { getIsElectionModeFromParams, registrationKindOf } from '@/eventForm/routeParams';
import { shouldHoldKioskSubmission } from '@/kiosk/draftMode';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { nameRegistration, removeOwnDraft } from '../drafts/ownedDraft';
import { keepRegistration } from '../drafts/registrationDraft';
import { loadCompanyPart } from '../parts/companyPart';
import { type ElectionPart, loadElectionPart } from '../parts/electionPart';
import { RegistrationRefusal } from '../parts/refusal';
import { findRefusal } from '../parts/registrationParts';
import { settleCandidacy } from '../parts/settleCandidacy';
import { registrationNameOf } from '../parts/stepTexts';
import { navigateToComplete } from './navigateToComplete';
import { contractOf } from './registrationContract';
import { sanitizedRegistrationLog } from './registrationLog';
import { failureMessage, refusalMessage } from './registrationOutcome';
import { buildRegistration, promotionDetails } from './registrationPayload';
import { buildForm, prepareUploads, type Uploads } from './registrationUploads';
import { findTaken, noteSending, type SentVersion, versionOf } from './sentVersions';
import { tellRefusal } from './tellRefusal';

const REHEARSED = {
  title: '하이브리드 제출 미리보기',
  message: '실제 제출은 수행하지 않았습니다.',
};
/** The draft that waits there is sent like any other. */
const WAY_TO_APPLY = '신청하려면 ‘임시저장’을 누른 뒤, 새 이벤트를 만들 때 저장한 글을 불러와 주세요.';

/** A prepared event goes as far as its approval would: whatever becomes of that, nothing is sent. */
async function rehearseApproval(draft: Row): Promise<void> {
  try {
    const payload = buildHybridApprovalPayload(draft, { myId: readAtom(idState) });
    sanitizedRegistrationLog('[HYBRID_APPROVAL_DRY_RUN_PAYLOAD]', payload);
    await tell(REHEARSED.title, `${REHEARSED.message}\n${WAY_TO_APPLY}`);
  } catch (error) {
    sanitizedRegistrationLog('[HYBRID_APPROVAL_DRY_RUN_FAIL]', error);
    await tell(REHEARSED.title, messageOf(error));
  }
}

/** A press that comes while a registration is on its way adds nothing. */
export const isSendingState = atom({ lasts: 'session', default: false });

/** Keeps the registration under its id until the server has said yes or no, through lost answers and restarts. */
async function traceRegistration(params: EventAddRouteParams): Promise<RegistrationForm> {
  nameRegistration();
  const checked = readForm();
  await keepRegistration(params).catch((error) => sanitizedRegistrationLog('[EVENT_REGISTER][DRAFT_NOT_KEPT]', error));
  const form = readForm();
  // Another tab has just saved something else, which the rules haven't checked and this advertiser hasn't seen.
  if (!readsTheSame(checked, form)) {
    throw new RegistrationRefusal('다른 탭에서 고친 내용을 불러왔어요. 확인한 뒤 다시 신청해 주세요.');
  }
  return form;
}

/** A company's own pictures were made for one product, which the texts beside them have to speak of. */
const picturesOf = async (params: EventAddRouteParams): Promise<readonly EventImageEntry[]> =>
  introducesCompany(params) ? (await loadCompanyPart()).picturesToSend(params) : readForm().images;

interface Prepared {
  /** As it stood when it went out. */
  form: RegistrationForm;
  registration: CSRegistEvent;
  uploads: Uploads;
  version: SentVersion;
}

const loadElection = (): Promise<ElectionPart> =>
  loadElectionPart().catch(() => {
    throw new RegistrationRefusal('지금은 선거홍보를 등록할 수 없습니다.');
  });

async function prepare(params: EventAddRouteParams): Promise<Prepared> {
  const kind = registrationKindOf(params);
  if (!sessionToken()) throw new RegistrationRefusal('로그인 정보가 없습니다. 다시 로그인한 후 시도해주세요.');
  const election = kind === 'election' ? await loadElection() : null;
  // Keeping the draft would do so, too, but only once the rules have looked at the texts.
  if (!election) followOffer();
  const refusal = findRefusal(kind === 'election');
  if (refusal) throw refusal;
  const change = kind === 'reward' ? await followKiosk() : '';
  if (change) throw new RegistrationRefusal(change, { field: 'product' });
  const images = [...(await picturesOf(params))];
  const traced = await traceRegistration(params);
  const form = { ...traced, images };
  const contract = kind === 'reward' || kind === 'community' ? contractOf(form, params) : null;
  // The menu of every other event stands on the kiosk.
  const sourceDraftId = introducesCompany(params) ? params.sourceDraftId : undefined;
  return {
    form: traced,
    registration: election
      ? await election.completeRegistration(promotionDetails(form), params)
      : buildRegistration({ form, kind, contract, sourceDraftId }),
    uploads: await prepareUploads(form),
    version: await versionOf(form),
  };
}

async function send(session: Session, { registration, uploads }: Prepared): Promise<ReplyOf<'registEvent'>> {
  // After a logout the event would be registered for the member who logs in next.
  checkOpen(session);
  sanitizedRegistrationLog('[EVENT_REGISTER][REQUEST]', uploads);
  return RULES.registEvent(await APIfetchMediaRegistEvent(() => buildForm(registration, uploads)));
}

const TAKEN = {
  former: '앞서 보낸 신청이 이미 접수되어 있어, 고치기 전 내용으로 심사됩니다.',
  unclear: '앞서 보낸 신청이 먼저 접수되었다면 고치기 전 내용으로 심사됩니다. 등록한 이벤트를 확인해 주세요.',
};

/** What was changed after a version that the server has taken becomes a registration of its own, to be sent or not. */
async function keepChanges(params: EventAddRouteParams, taken: keyof typeof TAKEN): Promise<boolean> {
  writeForm({ traceId: '' });
  const isKept = await keepRegistration(params).catch(() => false);
  const kind = registrationKindOf(params);
  const way = kind === 'election' ? '선거판의 ‘선거홍보 등록’에서 이어서' : '‘새 이벤트 등록’에서 불러와';
  const rest = isKept
    ? `그 뒤에 고친 내용은 임시 저장했어요. ${way} 새로 신청할 수 있어요.`
    : '그 뒤에 고친 내용은 저장하지 못했어요.';
  void tell(`${registrationNameOf(kind)} 등록`, `${TAKEN[taken]}\n${rest}`);
  return isKept;
}

const ACCEPTED_LATE = '앞서 보낸 신청이 접수되었습니다.';

/**
 * Shows that the server has the event. Its advertiser may not have waited for the answer: what they have changed since
 * stays, and so does another registration that they have begun.
 */
async function complete(
  navigation: Navigation,
  params: EventAddRouteParams,
  answer: Row,
  { form, uploads, version }: Prepared,
  earlier: SentVersion[],
): Promise<void> {
  const name = `${registrationNameOf(registrationKindOf(params))} 등록`;
  if (readForm().draftId !== form.draftId) {
    if (!getIsElectionModeFromParams(params)) void removeOwnDraft(form.draftId);
    return void tell(name, ACCEPTED_LATE);
  }
  const taken = readsTheSame(form, readForm())
    ? await findTaken(readText(answer, 'rmId', 'rm_id'), version, earlier)
    : 'former';
  const former = taken === 'latest' ? null : { isKept: await keepChanges(params, taken) };
  if (!former && !navigation.isFocused()) await tell(name, ACCEPTED_LATE);
  navigateToComplete(navigation, params, answer, uploads.images.length, former);
}

/**
 * Registers the event that the form holds, once, however often it is pressed or sent. The advertiser is told what
 * became of it: on the completion screen, which then is all that is open, or in a dialog over the form. True when the
 * server has the event.
 */
export async function submitRegistration(navigation: Navigation, params: EventAddRouteParams): Promise<boolean> {
  if (shouldHoldKioskSubmission(params)) {
    const reason = '현재 흐름은 초안 준비 전용입니다. 검수와 필수 정보·미디어 확인 후 별도의 신청 승인이 필요합니다.';
    await tell('11단계 신청 대기 모드', `${reason} 자동 제출하지 않습니다.`);
    return false;
  }
  if (params.hybridApprovalDryRun && params.hybridDraft) {
    await rehearseApproval(params.hybridDraft);
    return false;
  }
  if (readAtom(isSendingState)) {
    sanitizedRegistrationLog('[EVENT_REGISTER][DUPLICATE_BLOCK]');
    toast('앞서 보낸 신청의 답을 기다리고 있어요.');
    return false;
  }
  const session = currentSession();
  writeAtom(isSendingState, true);
  try {
    // Not every event has gone through the steps.
    if (!(await settleCandidacy(navigation, params))) return false;
    const prepared = await prepare(params);
    const { registration, version } = prepared;
    if (rehearsesRegistrations) {
      console.log('[EVENT_REGISTER][DRY_RUN]', registration);
      throw new RegistrationRefusal(REHEARSED.message, { title: REHEARSED.title });
    }
    const earlier = await noteSending(registration.traceId, version);
    const reply = await send(session, prepared);
    if (reply.is === 'done') {
      await complete(navigation, params, reply.said, prepared, earlier);
      return true;
    }
    // Only who was plainly told "no" may register anew: anything else may have been taken.
    if (reply.is === 'refused' && reply.why === 'other') writeForm({ traceId: '' });
    throw new RegistrationRefusal(refusalMessage(reply));
  } catch (error) {
    if (!isOpen(session)) return false;
    const refusal = error instanceof RegistrationRefusal ? error : new RegistrationRefusal(failureMessage(error));
    // Who hasn't waited is busy with something else.
    if (navigation.isFocused()) void tellRefusal(navigation, refusal, params);
    else void tell(`${registrationNameOf(registrationKindOf(params))} 등록`, refusal.message);
    return false;
  } finally {
    // The next member may be sending something of theirs.
    if (isOpen(session)) writeAtom(isSendingState, false);
  }
}
