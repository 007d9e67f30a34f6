/*
 * Proves which product a promotion is about and hands it to the parent through onResolved, while
 * one status line tells the member where the check stands. A check runs on mount, when the member
 * or draft changes, and when the member asks again. It first withdraws the former product, then
 * reads the order board, and last asks whether the media server supports such promotions. Each
 * check carries its own isWanted, so an overtaken one reports nothing after its awaits.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { preparesCompanyPromotions } from '@/core/config/abilities';
import { messageOf } from '@/core/values/messageOf';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { CompanyMediaSubject } from './companyMedia';
import { loadCompanyProduct } from './loadCompanyProduct';
import { loadMediaCapabilities } from './mediaCapabilities';
import { mediaPanelStyles } from './mediaPanelStyles';

interface OwnedCompanyMediaSourceProps {
  /** Of the order board that the promotion is built on. */
  draftId: SourceDraftId | undefined;
  /** Told which product the pictures are made of; null while that isn't proven. */
  onResolved: (subject: CompanyMediaSubject | null) => void;
}

/** The product, or what keeps it from being proven. */
async function findSubject(draftId: SourceDraftId): Promise<CompanyMediaSubject | string> {
  try {
    return await loadCompanyProduct(draftId);
  } catch (error) {
    console.warn('[COMPANY_MEDIA_SOURCE]', messageOf(error));
    // Only the missing review has a remedy of its own for the member. Other failures, such as
    // OWNED_SOURCE_REQUIRED or a lost connection, share the second sentence.
    return messageOf(error) === 'REPRESENTATIVE_REVIEW_REQUIRED'
      ? '저장된 주문판에서 메뉴·대표 메뉴 확인을 먼저 마쳐 주세요.'
      : '소유 주문판 조회를 완료하지 못했어요. 기존 자료는 그대로 보관합니다.';
  }
}

/**
 * Gives an empty text when the server is ready, which leaves the line with the proven product
 * standing.
 */
async function supportOf(name: string): Promise<string> {
  const known = `소유 대표 메뉴 확인: ${name}`;
  // A failed request becomes null, so it reads the same as an answer without ok.
  const support = await loadMediaCapabilities().catch(() => null);
  if (support?.ok !== true) return `${known} · 미디어 서버 지원 조회를 완료하지 못했어요.`;
  const isReady = support.companyPromotionEnabled === true && support.ownedSourceVerification === true;
  return isReady ? '' : `${known} · 회사 홍보용 미디어 서버 보정·배포 대기입니다.`;
}

/** Finds the product of the promotion on its owner's order board. */
export function OwnedCompanyMediaSource({ draftId, onResolved }: OwnedCompanyMediaSourceProps) {
  const ownerId = useAtomValue(idState);
  const [attempt, setAttempt] = useState(0);
  const [line, setLine] = useState('소유 대표 메뉴를 확인하고 있어요.');

  const check = useEffectEvent(async (isWanted: () => boolean) => {
    // The parent must not go on with the former product while another is being looked up, or when
    // the account or draft is missing.
    onResolved(null);
    if (!preparesCompanyPromotions || !ownerId || !draftId) {
      return setLine('로그인 계정과 저장된 주문판 연결이 필요해요.');
    }
    setLine('서버에 저장된 대표 메뉴를 조회하고 있어요.');
    const subject = await findSubject(draftId);
    // The effect may have been cleaned up during the request; going on would report a product of
    // the previous draft.
    if (!isWanted()) return;
    if (typeof subject === 'string') return setLine(subject);
    // The product is handed over before the server's support is known: a lack of support changes
    // the line, not the subject.
    onResolved(subject);
    setLine(`소유 주문판 대표 메뉴 확인: ${subject.name} · 회사 홍보는 판매 가격 없이 준비해요.`);
    const obstacle = await supportOf(subject.name);
    if (isWanted() && obstacle) setLine(obstacle);
  });
  useEffect(() => {
    let isWanted = true;
    void check(() => isWanted);
    return () => {
      isWanted = false;
    };
  }, [ownerId, draftId, attempt]);

  return (
    <>
      <Text role="status" aria-live="polite" style={mediaPanelStyles.text}>
        {line}
      </Text>
      <HighlightPressable opacity={0.6} style={mediaPanelStyles.link} onPress={() => setAttempt(attempt + 1)}>
        <Text style={mediaPanelStyles.linkText}>대표 메뉴 다시 확인</Text>
      </HighlightPressable>
    </>
  );
}
