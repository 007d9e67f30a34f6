import { serverEnvironment } from '@/core/config/abilities';
import { askQuietly } from '@/core/http/askQuietly';
import { APIfetchMedia } from '@/core/http/upload';
import { sameMember } from '@/core/records/member';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { KioskSourceAnalysis } from '@/core/wire/rest/kioskSource';
import { files } from '@/platform/files';
import { KIOSK_DRAFT_MODE } from '../draftMode';
import { type BoardOwner, isSourceMenu } from '../loadKioskSourceDraft';
import { type IntakeFile, type KioskIntakeSource, PDF_FLYER_WORKFLOW } from './kioskIntakeSource';
import { stageLabelOf } from './pdfFlyerWorkflow';

const MAX_PDF_BYTES = 10 * 1024 * 1024;
const PDF = 'application/pdf';
const NOT_CONFIGURED = 'PDF_FLYER_EVENT_NOT_CONFIGURED';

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
    return askQuietly('merchant/kiosk-source/domain', body, 60_000);
  }
  if (source.type !== 'pdf') throw new Error('UNSUPPORTED_SOURCE');
  const form = await pdfForm(String(myId), source.assets[0], source.workflowTarget);
  return APIfetchMedia('merchant/kiosk-source/pdf', form);
}

function flyerMessage({ status, stage = '', menuItems }: KioskSourceAnalysis): string {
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
  { ownerId, environment = serverEnvironment }: BoardOwner,
): Promise<AcceptedAnalysis> {
  if (!ownerId) throw new Error('LOGIN_REQUIRED');
  const { ok, status, data } = await ask(source, ownerId);
  if (data?.code === NOT_CONFIGURED) throw new Error(NOT_CONFIGURED);
  // No other source would help against a server that has failed, or the login page of a Wi-Fi.
  if (status >= httpStatusCode.SERVERERROR || !isRow(data)) throw new Error('SOURCE_SERVER_FAILED');
  const isOwned = ok && data.environment === environment && sameMember(data.ownerId, ownerId);
  if (!isOwned) throw new Error('SOURCE_ANALYSIS_OR_OWNER_CHECK_FAILED');
  const analysis = data as KioskSourceAnalysis;

  if (source.type === 'pdf' && source.workflowTarget === PDF_FLYER_WORKFLOW) {
    const isWaiting = analysis.workflowTarget === PDF_FLYER_WORKFLOW && analysis.status?.startsWith('AWAITING_');
    if (!isWaiting) throw new Error('PDF_FLYER_EVENT_BLOCKED');
    return { ...analysis, autoSubmit: false, message: flyerMessage(analysis) };
  }
  const { menuItems } = analysis;
  const isProven =
    Array.isArray(menuItems) &&
    menuItems.every((menu) => isSourceMenu(menu) && menu.name && menu.status === 'pending' && menu.source);
  if (!isProven) throw new Error('SOURCE_EVIDENCE_REQUIRED');
  return { ...analysis, autoSubmit: false, workflowMode: KIOSK_DRAFT_MODE, accuracy: null };
}
