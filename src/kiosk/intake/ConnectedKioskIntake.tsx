import { ensureOwnedAdvertiser } from '@/advertiser/access/ensureOwnedAdvertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { makesMenuImages, readsFlyers, readsMenuBoards, restoresAdvertisers } from '@/core/config/abilities';
import { callServer } from '@/core/http/callServer';
import type { MemberId } from '@/core/records/member';
import { isComputerFirm } from '@/event/isComputerFirm';
import { ownsComputerFirm } from '@/eventForm/prefill/ownsComputerFirm';
import { wayToFirstStep } from '@/eventForm/wayToFirstStep';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { loadEventPart } from '../eventPart';
import { loadKioskSourceDraft } from '../loadKioskSourceDraft';
import { analyzePhoto } from './analyzePhoto';
import type { OpenEvent, ReadPhotos, ReadSource } from './boardSources';
import { KioskUnifiedIntake } from './KioskUnifiedIntake';
import type { LoadDraft } from './openIntake';
import { startDomainGeneralEventSampleWorkflow, startKioskOrderboardWorkflow } from './orderboardWorkflow';
import { requireOwnedPhotoAdvertiser } from './photoAnalysisFailure';
import { preparePhotoOrderboardEventDraft } from './photoOrderboardEvent';
import { prepareOwnedMenuImage } from './prepareOwnedMenuImage';
import { requestKioskSourceAnalysis } from './requestKioskSourceAnalysis';
import type { SaveDraft } from './saveBoard';
import { saveKioskSourceDraft } from './saveKioskSourceDraft';

const RESTORED = '같은 계정의 기존 등록 기록을 서버에 복구하고 재조회했습니다. 승인 상태는 변경하지 않았습니다.';

/** Makes sure that the server knows the merchant's shop; one that can takes it back. Fails with a code. */
async function recoverAdvertiser(ownerId: MemberId | null): Promise<{ message: string }> {
  if (!ownerId) throw new Error('AUTH_REQUIRED');
  if (restoresAdvertisers) {
    const { restored } = await ensureOwnedAdvertiser();
    return { message: restored ? RESTORED : '정상 소유 광고주 등록 기록을 서버에서 확인했습니다.' };
  }
  requireOwnedPhotoAdvertiser(await callServer('isSignAdvertiser', { myId: ownerId }), ownerId);
  return { message: '기존 운영 광고주 연결을 확인했습니다. 계정이나 승인 상태는 변경하지 않았습니다.' };
}

interface ConnectedKioskIntakeProps {
  /** What reads photos where the server doesn't. */
  onPhotos: ReadPhotos;
  onCamera: ReadPhotos;
  onProgress: (step: number) => void;
  onHidden: (distance: number) => void;
  /** Instead of the board that the merchant was last busy with. */
  startsNew: boolean;
  /** For a company that introduces itself; begins anew as well. */
  startNewDomainSample?: boolean;
}

/** The intake of order boards with the server behind it. */
export function ConnectedKioskIntake({ onPhotos, onCamera, ...others }: ConnectedKioskIntakeProps) {
  const navigation = useNavigation();
  const ownerId = useAtomValue(idState) || null;
  const checkOwner = () => recoverAdvertiser(ownerId);
  const start = others.startNewDomainSample ? startDomainGeneralEventSampleWorkflow : startKioskOrderboardWorkflow;

  const analyze: ReadSource = async (source) => {
    if (source.type === 'pdf' && !readsFlyers) throw new Error('PRODUCTION_PDF_ANALYSIS_NOT_SUPPORTED');
    // Or a member without a shop would look through all menus in vain.
    await checkOwner();
    // Its products lead to nothing but its own promotion.
    const isFirms = source.type === 'domain' && isComputerFirm(source.domain);
    if (isFirms && !(await ownsComputerFirm())) throw new Error('COMPANY_OWNER_UNCONFIRMED');
    return requestKioskSourceAnalysis(source, { ownerId });
  };
  const loadDraft: LoadDraft = (draftId) => loadKioskSourceDraft(draftId, { ownerId }, { tellsLoss: true });
  const saveDraft: SaveDraft = async (draftId, boardOf) => {
    await checkOwner();
    const board = await boardOf(draftId ? await loadDraft(draftId) : null);
    return board && saveKioskSourceDraft({ ...board, serverDraftId: draftId }, { ownerId });
  };
  /** Who has left meanwhile isn't called back: the event waits among their drafts. */
  const openEvent = (params: EventAddRouteParams) => {
    if (navigation.isFocused()) navigation.push(...wayToFirstStep(params));
  };
  const openPhotoEventDraft: OpenEvent = async ({ serverDraftId, serverVersion, knownDishes }) => {
    await checkOwner();
    if (!serverDraftId) throw new Error('SERVER_DRAFT_READBACK_REQUIRED');
    const saved = await loadDraft(serverDraftId);
    if (saved.serverVersion !== serverVersion) throw new Error('DRAFT_VERSION_CONFLICT');
    const event = preparePhotoOrderboardEventDraft(saved, { ownerId, expectedDraftId: serverDraftId });
    const { startFromOrderboard } = await loadEventPart();
    const begun = await startFromOrderboard(event, knownDishes);
    if (!begun) return null;
    openEvent(begun.params);
    return {
      message: '저장된 전체 메뉴와 대표 메뉴를 이벤트 초안에 연결했습니다. 아직 신청·공개·결제하지 않았습니다.',
      knownDishes: begun.knownDishes,
    };
  };
  const openCompanyDraft: OpenEvent = async ({ menus, representativeMenuId, sourceDomain = '', ...board }) => {
    if (!ownerId) throw new Error('OWNER_MISMATCH');
    const { startFromCompanySite } = await loadEventPart();
    const analysis = { ownerId, menuItems: menus, representativeMenuId };
    const site = { analysis, domain: sourceDomain, ownerId, board };
    openEvent(await startFromCompanySite(site));
    return {
      message: '회사 홍보용 일반 이벤트 초안을 열었습니다. 서버 저장·미디어·기간·최종 검수는 아직 완료되지 않았습니다.',
    };
  };

  return (
    <KioskUnifiedIntake
      {...others}
      ownerId={ownerId}
      onCamera={readsMenuBoards ? () => analyzePhoto('camera', ownerId, checkOwner) : onCamera}
      onPhotos={readsMenuBoards ? () => analyzePhoto('library', ownerId, checkOwner) : onPhotos}
      onDomain={(source) => start(source, analyze)}
      onPdf={analyze}
      onSaveDraft={saveDraft}
      onLoadDraft={loadDraft}
      onPrepareMenuImage={
        makesMenuImages
          ? async (menu) => {
              await checkOwner();
              return prepareOwnedMenuImage(menu, { ownerId });
            }
          : undefined
      }
      onRecoverAdvertiser={checkOwner}
      onPhotoEventDraft={openPhotoEventDraft}
      onCompanyDraft={openCompanyDraft}
    />
  );
}
