/*
 * Shows a single menu with its photo, price and the state of its picture, and offers the actions
 * that fit the current step. Step 3 allows editing the menu and its photo, step 4 choosing it as
 * the representative one, and at other steps the card is for reading. The card holds no state of
 * its own: its buttons write to the shared intake state or start photo work, and the result comes
 * back through the props.
 */
import { StyleSheet, View } from 'react-native';
import { wonText } from '@/core/values/money';
import type { KioskSourceMenu, ReviewStep } from '@/core/wire/rest/kioskSource';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { companyProductPhotoUrl } from '../customer/companyProductPhotoUrl';
import { retryMenuImage } from './fillBoardImages';
import { IntakeButton } from './IntakeButton';
import { changeIntake, editDraft, type ImageFill } from './intakeState';
import { MenuFields } from './MenuFields';
import { MenuPhoto } from './MenuPhoto';
import { isExample } from './menuCandidates';
import { changeMenuPhoto, storeSourcePhoto } from './menuPhotos';
import type { SaveDraft } from './saveBoard';

interface MenuCardProps {
  menu: KioskSourceMenu;
  /** Counted from 1. */
  position: number;
  step: ReviewStep;
  /**
   * Comes from a single id in the draft, so choosing another menu at step 4 takes the mark away
   * from this one.
   */
  isRepresentative: boolean;
  /** Its name and price are being put right. */
  isOpen: boolean;
  /**
   * Blocks the two photo buttons of this card, so that a second photo can't be started meanwhile.
   * Editing the name and price stays possible.
   */
  isSavingPhoto: boolean;
  /** The whole board is being saved. */
  isBusy: boolean;
  /**
   * Absent when no picture was asked for; the card then falls back to the text that asks for a
   * check.
   */
  imageFill?: ImageFill;
  onSaveDraft: SaveDraft;
}

/**
 * Tests for null or undefined, not for falsiness, so a price of 0 is shown as an amount. Without a
 * price the label stands in, and an empty label gives way to the fallback text.
 */
const priceOf = ({ price, priceLabel }: KioskSourceMenu): string => {
  if (price == null) return priceLabel || '가격 미정';
  return wonText(price);
};

/**
 * The order matters: a generated example is labelled as such whatever the filling says, so that it
 * isn't taken for a real product photo. `FAILED` has no text of its own and ends at the last line,
 * as does a missing fill.
 */
function photoState(menu: KioskSourceMenu, fill?: ImageFill): string {
  if (isExample(menu)) return 'AI 생성 예시 · 실제 제품과 다를 수 있어요';
  if (fill === 'PREPARING') return '메뉴에 맞는 사진 준비 중';
  if (fill === 'NOT_CONFIGURED') return '사진 자동 생성 연결 대기 · 직접 선택할 수 있어요';
  return '실제 제품 사진 검수 필요';
}

/** One menu of the board, and what its merchant can do with it at this step. */
export function MenuCard(props: MenuCardProps) {
  const { menu, position, step, isRepresentative, isOpen, isSavingPhoto, isBusy, imageFill, onSaveDraft } = props;
  const { id, name, imageUrl = '', imageKey, priceText } = menu;
  // The address to display can differ from the stored one. Both are needed: this one is shown and
  // stored from, and comparing the two tells whether storing is worth offering.
  const displayedPhoto = companyProductPhotoUrl(imageUrl);
  // A photo with an `imageKey` is never offered for storing. Without a key, it is offered when the
  // display address had to differ from the one in the draft.
  const isElsewhere = !imageKey && displayedPhoto !== imageUrl;
  // Preparing again is offered only while there is no picture and the last attempt ended without
  // one. During `PREPARING` the button stays away, so the same picture isn't asked for twice.
  const isUnfilled = !imageUrl && (imageFill === 'FAILED' || imageFill === 'NOT_CONFIGURED');
  const edit = isOpen ? '수정 닫기' : '내용 수정';
  // Also read out after the menu's name, since the same words stand on each card and wouldn't tell
  // a listener which menu is meant.
  const choose = isRepresentative ? '대표 메뉴로 제안됨' : '이 메뉴를 대표로 변경';
  // Opening a card writes its id to `editedMenuId`, which holds one id, so another open card
  // closes. The fields also require step 3, so an id left over from there shows nothing at step 4.
  // In the label, position 3 becomes "MENU 03" and 12 stays "MENU 12". The `!!` before `priceText`
  // turns an empty text into false, so no bare string lands in a View.
  return (
    <SurfaceCard style={[styles.card, isRepresentative && styles.representative]}>
      <Text style={[styles.label, isRepresentative && styles.chosen]}>
        {isRepresentative ? '★ 대표 메뉴 제안' : `MENU ${String(position).padStart(2, '0')}`}
      </Text>
      <View style={styles.menu}>
        <MenuPhoto menu={menu} shown={displayedPhoto} isSaving={isSavingPhoto} />
        <View style={styles.texts}>
          {name.trim() ? (
            <Text style={styles.name}>{name}</Text>
          ) : (
            <Text style={styles.missing}>메뉴명을 입력해 주세요</Text>
          )}
          <Text style={styles.price}>{priceOf(menu)}</Text>
          {menu.source?.type === 'ocr_photo' && !!priceText && (
            <Text style={styles.note}>{`사진 가격 표기: ${priceText}`}</Text>
          )}
          <Text style={[styles.note, styles.photoState]}>{photoState(menu, imageFill)}</Text>
        </View>
      </View>
      {isOpen && step === 3 && <MenuFields menu={menu} position={position} isBusy={isBusy} />}
      {step === 3 && (
        <View style={styles.buttons}>
          <IntakeButton
            look="small"
            text={edit}
            accessibilityLabel={`${name} ${edit}`}
            onPress={() => changeIntake({ editedMenuId: isOpen ? null : id })}
          />
          <IntakeButton
            look="small"
            text="사진 바꾸기"
            accessibilityLabel={`${name} 사진 바꾸기`}
            disabled={isBusy || isSavingPhoto}
            onPress={() => void changeMenuPhoto(menu, onSaveDraft)}
          />
          {isElsewhere && (
            <IntakeButton
              look="small"
              text="원본 상품 사진 서버 보관"
              disabled={isBusy || isSavingPhoto}
              onPress={() => void storeSourcePhoto(menu, displayedPhoto, onSaveDraft)}
            />
          )}
          {isUnfilled && (
            <IntakeButton look="small" text="이 메뉴 사진 다시 준비" onPress={() => retryMenuImage(menu)} />
          )}
        </View>
      )}
      {step === 4 && (
        <IntakeButton
          look="small"
          text={choose}
          accessibilityLabel={`${name}, ${choose}`}
          disabled={isBusy || isRepresentative}
          onPress={() => editDraft((draft) => ({ ...draft, representativeMenuId: id }))}
        />
      )}
    </SurfaceCard>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The buttons wrap because up to four of them can show at step 3.
 */
const styles = StyleSheet.create({
  card: { padding: spacing.lg },
  representative: { borderColor: colors.accent },
  label: { fontSize: 13, lineHeight: 18, fontWeight: '800', color: colors.secondary },
  chosen: { color: colors.accent },
  menu: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  name: { fontSize: 17, lineHeight: 24, fontWeight: '700', color: colors.ink },
  missing: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.accent },
  price: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.ink },
  note: { fontSize: 13, lineHeight: 19, color: colors.secondary },
  // Two lines on a narrow phone: a longer text would move the buttons beneath it.
  photoState: { minHeight: 38 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
