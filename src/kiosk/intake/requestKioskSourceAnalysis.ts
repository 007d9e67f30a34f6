import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import type { KioskSourceAnalysis, ReadAnalysis } from '@/core/wire/rest/kioskSource';
import { files } from '@/platform/files';
import { KIOSK_DRAFT_MODE } from '../draftMode';
import { type BoardOwner, isAbout } from '../loadKioskSourceDraft';
import { type IntakeFile, type KioskIntakeSource, PDF_FLYER_WORKFLOW } from './kioskIntakeSource';
import { stageLabelOf } from './pdfFlyerWorkflow';

const MAX_PDF_BYTES = 10 * 1024 * 1024;
const PDF = 'application/pdf';

/** An analysis that the app goes on with; a flyer's brings a message for its merchant. */
export type AcceptedAnalysis = KioskSourceAnalysis & {
  autoSubmit: false;
  workflowMode?: typeof KIOSK_DRAFT_MODE;
  accuracy?: null;
  message?: string;
};

async function pdfForm(myId: string, document: IntakeFile | undefined, workflowTarget: string): Promise<FormData> {
  const { uri = '', mimeType, size = 0 } = document ?? {};
  const isSendable = uri !== '' && mimeType === PDF && size > 0 && size <= MAX_PDF_BYTES;
  if (!isSendable) throw new Error('PDF_SIZE_OR_TYPE_INVALID');
  const form = new FormData();
  form.append('myId', myId);
  form.append('autoSubmit', 'false');
  form.append('workflowTarget', workflowTarget);
  form.append('file', await files.formPart(uri, 'source.pdf', PDF), 'source.pdf');
  return form;
}

async function ask(source: KioskIntakeSource, myId: string | number) {
  if (source.type === 'domain') {
    const body = { myId, domain: source.domain, autoSubmit: false } as const;
    return callServer('merchant/kiosk-source/domain', body, { timeoutMs: 60_000 });
  }
  if (source.type !== 'pdf') throw new Error('UNSUPPORTED_SOURCE');
  const form = await pdfForm(String(myId), source.assets[0], source.workflowTarget);
  return callServer('merchant/kiosk-source/pdf', form);
}

function flyerMessage({ status, stage = '', menuItems }: ReadAnalysis): string {
  if (status === 'AWAITING_ADVERTISER_APPROVAL') {
    return '11단계 초안 저장·재조회 확인 완료 · 광고주 승인 대기입니다. 신청·공개하지 않았습니다.';
  }
  const waiting = `PDF 전단지 검수 대기 · ${stageLabelOf(stage)} 단계의 미확인 내용을 확인해야 합니다.`;
  // Without menus there is nothing here that its merchant could look through.
  return menuItems?.length ? waiting : `${waiting} 아직 읽은 메뉴가 없으니 메뉴판 사진으로 먼저 만들어 보세요.`;
}

/** Lets the server read a web site or a PDF. Fails with a code. */
export async function requestKioskSourceAnalysis(
  source: KioskIntakeSource,
  owner: BoardOwner,
): Promise<AcceptedAnalysis> {
  if (!owner.ownerId) throw new Error('LOGIN_REQUIRED');
  const refused = 'SOURCE_ANALYSIS_OR_OWNER_CHECK_FAILED';
  const reply = await ask(source, owner.ownerId);
  // No other source would help against a server that has failed.
  const analysis = saidOrFail(reply, reply.is === 'refused' ? refused : 'SOURCE_SERVER_FAILED');
  if (!isAbout(owner, analysis)) throw new Error(refused);
  const { menuItems } = analysis;

  if (source.type === 'pdf' && source.workflowTarget === PDF_FLYER_WORKFLOW) {
    const isWaiting = analysis.workflowTarget === PDF_FLYER_WORKFLOW && analysis.status?.startsWith('AWAITING_');
    if (!isWaiting) throw new Error('PDF_FLYER_EVENT_BLOCKED');
    return { ...analysis, menuItems: menuItems ?? [], autoSubmit: false, message: flyerMessage(analysis) };
  }
  const isProven = menuItems?.every(({ name, status, source: origin }) => name && status === 'pending' && origin);
  if (!menuItems || !isProven) throw new Error('SOURCE_EVIDENCE_REQUIRED');
  return { ...analysis, menuItems, autoSubmit: false, workflowMode: KIOSK_DRAFT_MODE, accuracy: null };
}
