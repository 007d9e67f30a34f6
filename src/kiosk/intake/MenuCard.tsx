import { StyleSheet, View } from 'react-native';
import { wonText } from '@/core/values/money';
import type { KioskSourceMenu } from '@/core/wire/rest/kioskSource';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { IntakeButton } from './IntakeButton';
import type { ImageFill } from './intakeState';
import { isExample, MenuPhoto } from './MenuPhoto';

/** What a merchant can do while the menus are looked through. */
export interface MenuEditing {
  isOpen: boolean;
  onToggle: () => void;
  onRename: (name: string) => void;
  onChangePhoto: () => void;
  /** Absent where the photo isn't on another site. */
  onStorePhoto?: () => void;
  onPrepareImage: () => void;
}

interface MenuCardProps {
  menu: KioskSourceMenu;
  /** Counted from 1. */
  position: number;
  isRepresentative: boolean;
  /** The address under which the photo can be shown. */
  photo: string;
  isSavingPhoto: boolean;
  /** The whole board is being saved. */
  isBusy: boolean;
  imageFill?: ImageFill;
  editing?: MenuEditing;
  /** While the representative menu is being chosen. */
  onChoose?: () => void;
}

const priceOf = ({ price, priceLabel }: KioskSourceMenu): string => {
  if (price == null) return priceLabel || '가격 미정';
  return wonText(price);
};

function photoState(menu: KioskSourceMenu, fill?: ImageFill): string {
  if (isExample(menu)) return 'AI 생성 예시 · 실제 제품과 다를 수 있어요';
  if (fill === 'PREPARING') return '메뉴에 맞는 사진 준비 중';
  if (fill === 'NOT_CONFIGURED') return '사진 자동 생성 연결 대기 · 직접 선택할 수 있어요';
  return '미승인 · 실제 제품 사진 검수 필요';
}

export function MenuCard(props: MenuCardProps) {
  const { menu, position, isRepresentative, photo, isSavingPhoto, isBusy, imageFill, editing, onChoose } = props;
  const isUnfilled = imageFill === 'FAILED' || imageFill === 'NOT_CONFIGURED';
  return (
    <SurfaceCard style={[styles.card, isRepresentative && styles.representative]}>
      <Text style={[styles.label, isRepresentative && styles.chosen]}>
        {isRepresentative ? '★ 대표 메뉴 제안' : `MENU ${String(position).padStart(2, '0')}`}
      </Text>
      <View style={styles.menu}>
        <MenuPhoto menu={menu} shown={photo} isSaving={isSavingPhoto} />
        <View style={styles.texts}>
          <Text style={styles.name}>{menu.name}</Text>
          <Text style={styles.price}>{priceOf(menu)}</Text>
          {menu.source?.type === 'ocr_photo' && !!menu.priceText && (
            <Text style={styles.note}>{`사진 가격 표기: ${menu.priceText}`}</Text>
          )}
          <Text style={styles.note}>{photoState(menu, imageFill)}</Text>
        </View>
      </View>
      {editing?.isOpen && (
        <TextInput
          autoFocus
          accessibilityLabel={`${position}번 메뉴명 수정`}
          value={menu.name}
          editable={!isBusy}
          onChangeText={editing.onRename}
          style={styles.field}
        />
      )}
      {editing && (
        <View style={styles.buttons}>
          <IntakeButton
            look="small"
            text={editing.isOpen ? '수정 닫기' : '내용 수정'}
            accessibilityLabel={`${menu.name} ${editing.isOpen ? '수정 닫기' : '내용 수정'}`}
            onPress={editing.onToggle}
          />
          <IntakeButton
            look="small"
            text="사진 바꾸기"
            accessibilityLabel={`${menu.name} 사진 바꾸기`}
            disabled={isBusy || isSavingPhoto}
            onPress={editing.onChangePhoto}
          />
          {editing.onStorePhoto && (
            <IntakeButton
              look="small"
              text="원본 상품 사진 서버 보관"
              disabled={isBusy || isSavingPhoto}
              onPress={editing.onStorePhoto}
            />
          )}
          {isUnfilled && <IntakeButton look="small" text="이 메뉴 사진 다시 준비" onPress={editing.onPrepareImage} />}
        </View>
      )}
      {onChoose && (
        <IntakeButton
          look="small"
          text={isRepresentative ? '대표 메뉴로 제안됨' : '이 메뉴를 대표로 변경'}
          accessibilityLabel={`${menu.name}, ${isRepresentative ? '대표 메뉴로 제안됨' : '이 메뉴를 대표로 변경'}`}
          disabled={isBusy || isRepresentative}
          onPress={onChoose}
        />
      )}
    </SurfaceCard>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { padding: spacing.lg },
  representative: { borderColor: colors.accent },
  label: { fontSize: 13, lineHeight: 18, fontWeight: '800', color: colors.secondary },
  chosen: { color: colors.accent },
  menu: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  name: { fontSize: 17, lineHeight: 24, fontWeight: '700', color: colors.ink },
  price: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.ink },
  note: { fontSize: 13, lineHeight: 19, color: colors.secondary },
  field: {
    minHeight: 48,
    paddingHorizontal: spacing.md,
    borderWidth: 1.5,
    borderColor: colors.accent,
    borderRadius: 12,
    fontSize: 16,
    color: colors.ink,
  },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
