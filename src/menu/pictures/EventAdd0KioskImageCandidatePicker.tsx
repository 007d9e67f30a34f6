import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type MenuImageCandidate, thumbOf } from './candidate';
import { buildMenuImageFallbackCandidates } from './fallbackCandidates';
import { PickerButton, PickerWaiting } from './PickerParts';
import { pickerStyles } from './pickerStyles';

const PROVIDER_LABELS: Readonly<Record<string, string>> = {
  pexels: 'Pexels',
  pixabay: 'Pixabay',
  menu_crop: '메뉴판',
  menu_board: '메뉴판',
  placeholder: '추천',
};

/** They need no permission: they are the shop's own, or no picture. */
const OWN_SOURCES = ['placeholder', 'menu_crop', 'menu_board'];

/** Where the rights to a picture lie, once for each source. */
function sourcesOf(candidates: readonly MenuImageCandidate[]): string[] {
  const foreign = candidates.filter(({ provider }) => provider && !OWN_SOURCES.includes(provider));
  const names = foreign.map(({ provider, sourceLabel }) =>
    provider === 'curated_commons' ? 'Wikimedia Commons' : (PROVIDER_LABELS[provider] ?? sourceLabel ?? provider),
  );
  return [...new Set(names)];
}

const isSelectableCandidate = (candidate: MenuImageCandidate) =>
  !candidate.isPlaceholder && thumbOf(candidate).trim() !== '';

interface PickerProps {
  itemName: string;
  /** As the search ranked them. Without any, the device's own are offered. */
  candidates?: readonly MenuImageCandidate[];
  /** The search is still running. */
  loading?: boolean;
  onSelect: (candidate: MenuImageCandidate) => void;
  onCamera: () => void;
  onClose: () => void;
}

/** The content of a sheet in which an owner chooses a photo for one item, or takes one. */
export function EventAdd0KioskImageCandidatePicker(props: PickerProps) {
  const { itemName, candidates = [], loading = false, onSelect, onCamera, onClose } = props;
  const [selected, setSelected] = useState<MenuImageCandidate | null>(null);
  const [broken, setBroken] = useState<readonly string[]>([]);

  const offered = candidates.length > 0 ? candidates : buildMenuImageFallbackCandidates(itemName);
  const isBroken = (candidate: MenuImageCandidate) => broken.includes(thumbOf(candidate));
  const canSelect = (candidate: MenuImageCandidate) => isSelectableCandidate(candidate) && !isBroken(candidate);
  const hasRecommendation = offered.some(
    (candidate) => canSelect(candidate) && !OWN_SOURCES.includes(candidate.provider),
  );
  const sources = sourcesOf(offered);
  const isSelected = ({ provider, providerImageId }: MenuImageCandidate) =>
    selected?.provider === provider && selected.providerImageId === providerImageId;

  return (
    <View style={pickerStyles.sheet}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <Text accessibilityRole="header" style={pickerStyles.title}>
            이미지 찾기
          </Text>
          <Text style={pickerStyles.text}>
            {itemName ? `"${itemName}" 과 가장 비슷한 사진을 선택해 주세요.` : '사진을 선택해 주세요.'}
          </Text>
        </View>
        <HighlightPressable accessibilityLabel="닫기" hitSlop={10} opacity={0.6} style={styles.close} onPress={onClose}>
          <Text style={styles.closeText}>✕</Text>
        </HighlightPressable>
      </View>

      {loading && <PickerWaiting text="이미지 검색 중..." />}
      {!loading && !hasRecommendation && (
        <View style={styles.none}>
          <Text style={styles.noneTitle}>추천 이미지를 찾지 못했습니다.</Text>
          <Text style={pickerStyles.text}>메뉴판에서 잘라낸 이미지 또는 직접 촬영 사진을 사용할 수 있습니다.</Text>
        </View>
      )}
      {!loading && (
        <View role="radiogroup" style={pickerStyles.grid}>
          {offered.slice(0, 6).map((candidate, place) => (
            <CandidateTile
              key={`${candidate.provider} ${candidate.providerImageId ?? place}`}
              candidate={candidate}
              label={`${itemName} 사진 ${place + 1}`}
              isSelected={isSelected(candidate)}
              isBroken={isBroken(candidate)}
              onPress={canSelect(candidate) ? () => setSelected(isSelected(candidate) ? null : candidate) : undefined}
              onBroken={() => {
                setBroken((known) => [...known, thumbOf(candidate)]);
                if (isSelected(candidate)) setSelected(null);
              }}
            />
          ))}
        </View>
      )}
      {!loading && sources.length > 0 && (
        <Text style={pickerStyles.text}>{`출처: ${sources.join(' / ')} · 상업적 사용 전 저작권 확인 필요`}</Text>
      )}

      <View style={styles.buttons}>
        <View style={styles.button}>
          <PickerButton
            text="📷 직접 촬영"
            onPress={() => {
              onClose();
              onCamera();
            }}
          />
        </View>
        <View style={styles.button}>
          <PickerButton
            isPrimary
            disabled={!selected}
            text={selected ? '이 사진 사용하기' : '사진을 선택해 주세요'}
            onPress={() => {
              if (!selected) return;
              setSelected(null);
              onSelect(selected);
            }}
          />
        </View>
      </View>
    </View>
  );
}

interface CandidateTileProps {
  candidate: MenuImageCandidate;
  label: string;
  isSelected: boolean;
  isBroken: boolean;
  /** Absent where there is nothing to select. */
  onPress?: () => void;
  onBroken: () => void;
}

function CandidateTile({ candidate, label, isSelected, isBroken, onPress, onBroken }: CandidateTileProps) {
  const { provider, sourceLabel, isPlaceholder, emoji = '🍽️', placeholderLabel = '카테고리', bgColor } = candidate;
  const badge = PROVIDER_LABELS[provider] ?? sourceLabel ?? provider;
  const content =
    isPlaceholder || isBroken ? (
      <View style={[styles.placeholder, bgColor !== undefined && { backgroundColor: `${bgColor}33` }]}>
        {isPlaceholder && <Text style={styles.emoji}>{emoji}</Text>}
        <Text numberOfLines={2} style={styles.placeholderText}>
          {isPlaceholder ? placeholderLabel : '불러오지 못한 사진'}
        </Text>
      </View>
    ) : (
      <Picture source={thumbOf(candidate)} contentFit="cover" style={StyleSheet.absoluteFill} onError={onBroken} />
    );
  return (
    <View style={[pickerStyles.tile, styles.third]}>
      <HighlightPressable
        accessibilityRole="radio"
        accessibilityLabel={`${label}, ${badge}`}
        aria-checked={isSelected}
        disabled={!onPress}
        opacity={0.8}
        style={pickerStyles.picture}
        onPress={() => onPress?.()}
      >
        {content}
        {isSelected && (
          <View style={styles.selected}>
            <Text style={styles.tick}>✓</Text>
          </View>
        )}
        {badge !== '' && (
          <Text numberOfLines={1} style={[pickerStyles.badge, styles.badge]}>
            {badge}
          </Text>
        )}
      </HighlightPressable>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  titles: { flex: 1, gap: spacing.xs },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: colors.disabledSurface,
  },
  closeText: { fontSize: 15, lineHeight: 20, fontWeight: '700', color: colors.secondary },
  none: { gap: spacing.xs, padding: spacing.lg, borderRadius: 14, backgroundColor: colors.background },
  noneTitle: { fontSize: 15, lineHeight: 22, fontWeight: '800', color: colors.ink },

  third: { width: '33.33%' },
  placeholder: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xs, paddingBottom: 24 },
  emoji: { fontSize: 26, lineHeight: 34 },
  placeholderText: { fontSize: 12, lineHeight: 17, textAlign: 'center', color: colors.ink },
  badge: { right: 0, bottom: 0, maxWidth: '100%', paddingHorizontal: spacing.sm, borderTopLeftRadius: 10 },
  selected: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: colors.accent,
    borderRadius: 14,
    backgroundColor: `${colors.accent}55`,
  },
  tick: { fontSize: 30, lineHeight: 40, fontWeight: '800', color: '#fff' },

  buttons: { flexDirection: 'row', gap: spacing.sm },
  button: { flex: 1 },
});
