import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isComputerFirm } from '@/event/isComputerFirm';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TickBox } from '@/ui/controls/TickBox';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { StatusChip, SurfaceCard } from '@/ui/workspaceKit/cards';
import { fillKey } from './fillBoardImages';
import { IntakeButton } from './IntakeButton';
import { tellFailure } from './intakeFailure';
import { changeIntake, editDraft, type Intake, tellMerchant } from './intakeState';
import { MenuCard } from './MenuCard';
import { confirmPhotoPriceUnit } from './menuCandidates';
import { confirmStep, keepBoard, type SaveDraft } from './saveBoard';

const PRICE_UNITS = [
  ['krw', '사진 가격은 원 단위예요'],
  ['thousand_krw', '사진 가격은 천원 단위예요'],
] as const;

function takePriceUnit(unit: (typeof PRICE_UNITS)[number][0]): void {
  try {
    editDraft((draft) => confirmPhotoPriceUnit(draft, unit));
    tellMerchant('');
  } catch (error) {
    tellMerchant(tellFailure(error, (code) => `가격 확인 필요 (${code}).`, '기존 초안은 유지됩니다.'));
  }
}

type Draft = NonNullable<Intake['draft']>;

const isFromPhoto = ({ menus }: Draft): boolean => menus.some(({ source }) => source?.type === 'ocr_photo');

const unpricedIn = ({ menus }: Draft): number => menus.filter(({ price }) => price == null).length;

interface BoardReviewProps {
  intake: Intake;
  draft: Draft;
  /** What came of the last thing that was done. */
  outcome: ReactNode;
  onSaveDraft: SaveDraft;
  onPhotos: () => void;
  onReadAgain: () => void;
}

/** The board as it stands, and what its merchant confirms at this step. */
export function BoardReview({ intake, draft, outcome, onSaveDraft, onPhotos, onReadAgain }: BoardReviewProps) {
  const { step, isBusy, isChecked, savesPhotosOf, editedMenuId, imageFills, ownerId } = intake;
  const { menus, representativeMenuId } = draft;
  const [showsAll, setShowsAll] = useState(false);
  /** Members may see it by now, until its merchant changes something. */
  const isReviewed = draft.representativeConfirmed === true;
  const isSaved = draft.serverSaved === true && draft.readbackVerified === true;
  const shown = step === 4 && !showsAll ? menus.filter(({ id }) => id === representativeMenuId) : menus;
  const isSavingPhoto = savesPhotosOf.length > 0;
  const isClosed = isBusy || isSavingPhoto || (step === 3 && !isChecked);
  const nameless = menus.flatMap(({ name }, place) => (name.trim() ? [] : [`${place + 1}번`]));

  return (
    <>
      <View style={styles.chips}>
        <StatusChip label={`${menus.length}개 메뉴`} />
        <StatusChip label={step === 4 ? '대표 메뉴 1개' : isReviewed ? '검수 완료' : '검수 초안'} />
        <StatusChip label={isSaved ? '서버 재조회 확인' : '서버 보관 필요'} tone={isSaved ? 'success' : 'warning'} />
      </View>
      {step === 4 && (
        <>
          <Text style={styles.text}>{`${draft.representativeReason} 최종 선택은 광고주가 확인합니다.`}</Text>
          <IntakeButton
            text={showsAll ? '대표 메뉴만 보기' : '다른 대표 메뉴 선택'}
            onPress={() => setShowsAll(!showsAll)}
          />
        </>
      )}
      <SurfaceCard style={styles.source}>
        <Text style={styles.note}>분석 자료</Text>
        <Text style={styles.address}>{draft.sourceDomain || '업로드 자료'}</Text>
      </SurfaceCard>
      <Text
        role="heading"
        style={styles.heading}
      >{`직거래 판매판${isReviewed ? '' : ' 초안'} · 전체 메뉴 ${menus.length}개`}</Text>
      {step === 3 && <PriceHint draft={draft} isBusy={isBusy} />}
      <BoardActions {...{ intake, draft, onSaveDraft, onPhotos, onReadAgain }} />
      {shown.map((menu) => (
        <MenuCard
          key={menu.id}
          menu={menu}
          position={menus.indexOf(menu) + 1}
          step={step}
          isRepresentative={menu.id === representativeMenuId}
          isOpen={menu.id === editedMenuId}
          isSavingPhoto={savesPhotosOf.includes(menu.id)}
          isBusy={isBusy}
          imageFill={imageFills[fillKey(ownerId, menu)]}
          onSaveDraft={onSaveDraft}
        />
      ))}
      {step === 3 && (
        <HighlightPressable
          accessibilityRole="checkbox"
          aria-checked={isChecked}
          style={styles.check}
          opacity={0.7}
          onPress={() => changeIntake({ isChecked: !isChecked })}
        >
          <TickBox isTicked={isChecked} />
          <Text style={styles.checkText}>
            {isFromPhoto(draft) ? '전체 메뉴명과 가격을 원본과 확인했습니다' : '전체 메뉴명과 상품 사진을 확인했습니다'}
          </Text>
        </HighlightPressable>
      )}
      {step === 3 && nameless.length > 0 && (
        <Text style={styles.missing}>{`${nameless.join(', ')} 메뉴의 이름을 적어 주세요.`}</Text>
      )}
      {/* Beside the button that is pressed again after a failure. */}
      {outcome}
      {step < 5 && (
        <IntakeButton
          look="filled"
          text={step === 3 ? '다음 단계 · 대표 메뉴 선택' : '대표 메뉴 확인 · 다음 단계'}
          isWaiting={isBusy}
          disabled={isClosed || nameless.length > 0}
          onPress={() => void confirmStep(onSaveDraft)}
        />
      )}
    </>
  );
}

/** What the merchant has to say of prices that couldn't be read. */
function PriceHint({ draft, isBusy }: { draft: Draft; isBusy: boolean }) {
  const unpriced = unpricedIn(draft);
  if (unpriced === 0) return null;
  if (isFromPhoto(draft)) {
    return (
      <SurfaceCard style={styles.units}>
        <Text style={styles.text}>가격 단위를 확인해 주세요. 모르는 단위를 AI가 임의로 정하지 않아요.</Text>
        {PRICE_UNITS.map(([unit, text]) => (
          <IntakeButton key={unit} text={text} disabled={isBusy} onPress={() => takePriceUnit(unit)} />
        ))}
      </SurfaceCard>
    );
  }
  // The firm sells by quotation.
  if (isComputerFirm(draft.sourceDomain)) return null;
  return (
    <SurfaceCard style={styles.units}>
      <Text style={styles.text}>
        {`가격이 없는 메뉴가 ${unpriced}개 있어요. 이벤트를 만들려면 ‘내용 수정’에서 가격을 적어 주세요.`}
      </Text>
    </SurfaceCard>
  );
}

type BoardActionsProps = Omit<BoardReviewProps, 'outcome'>;

/** What else can be done with the board than to go on. */
function BoardActions({ intake, draft, onSaveDraft, onPhotos, onReadAgain }: BoardActionsProps) {
  const { step, isBusy } = intake;
  const unit = draft.menus.find((menu) => menu.priceUnit)?.priceUnit;
  const canChangeUnit = step === 3 && isFromPhoto(draft) && unpricedIn(draft) === 0 && Boolean(unit);
  const otherUnits = canChangeUnit ? PRICE_UNITS.filter(([other]) => other !== unit) : [];
  return (
    <View style={styles.actions}>
      <IntakeButton look="small" text="새 메뉴판 사진으로 별도 초안 만들기" disabled={isBusy} onPress={onPhotos} />
      {otherUnits.map(([other, text]) => (
        <IntakeButton key={other} look="small" text={text} disabled={isBusy} onPress={() => takePriceUnit(other)} />
      ))}
      {step > 3 && (
        <IntakeButton
          look="small"
          text="← 이전 단계에서 수정"
          disabled={isBusy}
          onPress={() => changeIntake({ step: step === 5 ? 4 : 3 })}
        />
      )}
      {step === 5 && (
        <IntakeButton
          look="small"
          text="주문판 초안 서버 보관"
          disabled={isBusy}
          onPress={() => void keepBoard(onSaveDraft)}
        />
      )}
      {step === 3 && !!draft.sourceDomain && (
        <IntakeButton look="small" text="홈페이지 다시 읽기" disabled={isBusy} onPress={onReadAgain} />
      )}
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  heading: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 22, color: colors.ink },
  missing: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.accent },
  note: { fontSize: 13, lineHeight: 19, color: colors.secondary },
  source: { gap: 2, padding: spacing.lg },
  units: { gap: spacing.md, padding: spacing.lg, backgroundColor: colors.warningSurface },
  address: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  check: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: layout.touchTarget },
  checkText: { flex: 1, fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.ink },
});
