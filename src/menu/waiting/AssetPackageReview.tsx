/*
 * Shows the packages read from photos as a list of editable cards and saves them as one draft. The
 * page owns the list: a card reports only what changed, and `change` merges that into the package
 * at its place. On save, `packageFault` checks the whole list first; then the draft goes to
 * `persistDraft`, to the device's storage and to `onContinue`, in that order. A fault or a failure
 * ends in the same alert line and leaves what was typed as it is.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ownKey } from '@/core/storage/entryKey';
import { DEVICE, saveReadBack } from '@/core/storage/saveReadBack';
import { messageOf } from '@/core/values/messageOf';
import { LineButton } from '@/ui/controls/LineButton';
import { PriceField } from '@/ui/controls/PriceField';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { WideButton } from '@/ui/controls/WideButton';
import { FUNNEL_BUTTON, QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import type { PackageItem } from '../packages/packageItem';
import {
  BLANK_PACKAGE,
  incentiveDraftOf,
  type PendingIncentiveDraft,
  packageFault,
  type TypedPackage,
  typedPackageOf,
} from './packageReview';

interface AssetPackageReviewProps {
  /** One for each photo, with the packages on it. */
  assets: { packageDraft?: { incentivePackages: PackageItem[] } }[];
  /**
   * Called first on save. If it rejects, nothing is written to the device and the page stays.
   */
  persistDraft: (draft: PendingIncentiveDraft) => Promise<unknown>;
  /**
   * Called last, with the same draft that was stored before.
   */
  onContinue: (draft: PendingIncentiveDraft) => Promise<unknown>;
  onReselect: () => void;
}

/** Where an owner checks the packages that were read from photos, and completes them. */
export default function AssetPackageReview({ assets, persistDraft, onContinue, onReselect }: AssetPackageReviewProps) {
  // Runs for the first render only, so later changes to `assets` don't overwrite what was typed.
  // The packages of all photos form one flat list: photos with two, none and one give three cards,
  // and a photo without a draft adds nothing.
  const [packages, setPackages] = useState(() =>
    assets.flatMap(({ packageDraft }) => packageDraft?.incentivePackages ?? []).map(typedPackageOf),
  );
  const [error, setError] = useState('');

  // `isBusy` disables the three buttons while this runs, so that no card is added and no other
  // photo chosen in the middle of a save.
  const [save, isBusy] = useOnceAtATime(async () => {
    const fault = packageFault(packages);
    // Set before the early return, so that a passed check also clears the message of the last
    // attempt.
    setError(fault);
    if (fault) return;
    try {
      // Built once, so that all three steps get the same draft even if a field is edited while
      // they run.
      const draft = incentiveDraftOf(packages);
      await persistDraft(draft);
      // Must be finished before `onContinue`. A rejection here, as in the other steps, skips what
      // follows and shows the alert.
      await saveReadBack(DEVICE, ownKey('quillora:pending-incentive-draft:v1'), draft, 'READBACK_FAILED');
      await onContinue(draft);
    } catch (failure) {
      // The log gets the cause; the owner sees one general text whichever step failed,
      // `onContinue` included.
      console.warn('[INCENTIVE_DRAFT]', messageOf(failure));
      setError('초안을 저장하지 못했습니다. 다시 시도해 주세요.');
    }
  });
  // Works from the current list rather than the rendered one, so that two quick changes don't undo
  // each other. The other packages keep their objects.
  const change = (place: number, changes: Partial<TypedPackage>) =>
    setPackages((now) => now.map((typed, index) => (index === place ? { ...typed, ...changes } : typed)));

  // A card's place serves as its key and, plus one, as its number. This holds only while packages
  // are never removed or reordered; otherwise fields would keep the state of another package.
  return (
    <View style={styles.page}>
      <Text role="heading" style={styles.title}>
        보상·참여조건 초안
      </Text>
      <Text style={styles.text}>{`자료 업로드 1/1 · ${assets.length}장 · 인센티브 패키지`}</Text>
      <Text style={styles.text}>인센티브 패키지 이미지로 확인되었습니다. 이벤트 보상 정보를 검수해 주세요.</Text>
      {packages.length === 0 && <Text style={styles.text}>자동으로 읽지 못한 항목은 직접 입력해 주세요.</Text>}
      {packages.map((typed, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: packages are only added, at the end
        <PackageCard key={place} number={place + 1} typed={typed} onChange={(changes) => change(place, changes)} />
      ))}
      {error !== '' && (
        <Text role="alert" style={styles.error}>
          {error}
        </Text>
      )}
      <WideButton text={isBusy ? '저장 중…' : '패키지 정보로 계속'} disabled={isBusy} onPress={save} />
      <View style={styles.row}>
        <LineButton text="다른 사진 선택" disabled={isBusy} style={styles.half} onPress={onReselect} />
        <LineButton
          text="직접 입력"
          disabled={isBusy}
          style={styles.half}
          onPress={() => setPackages((now) => [...now, BLANK_PACKAGE])}
        />
      </View>
      <Text style={styles.note}>판매 메뉴와 분리된 임시 초안입니다. 보상마켓에는 심사·승인 후 게시됩니다.</Text>
    </View>
  );
}

/**
 * The order here is the order of the fields on a card and of the names in its notice. `as const`
 * keeps each `field` a literal, so that `typed[field]` is checked by type.
 */
const FIELDS = [
  { field: 'packageName', label: '패키지명', placeholder: '패키지명' },
  { field: 'price', label: '가격', placeholder: '가격 직접 입력 (원)' },
  { field: 'participationLimit', label: '참여 횟수', placeholder: '최대 참여 횟수' },
  { field: 'condition', label: '참여조건', placeholder: '참여조건' },
] as const;

interface PackageCardProps {
  /** From 1. */
  number: number;
  typed: TypedPackage;
  /**
   * Gets the changed field alone; the page keeps the rest.
   */
  onChange: (changes: Partial<TypedPackage>) => void;
}

/**
 * Holds no state of its own. The number is part of each accessibility label, so that a screen
 * reader tells "가격 1" from "가격 2".
 */
function PackageCard({ number, typed, onChange }: PackageCardProps) {
  // A package without a reading has no unread fields, and so no notice.
  const unread = typed.read?.manualReviewFields ?? [];
  // Goes through `FIELDS` and not through `unread`: names without a field here are dropped, and
  // the order is fixed. `['condition', 'price']` gives "가격, 참여조건". Typing doesn't change `read`,
  // so the notice stays after a field is filled in.
  const labels = FIELDS.filter(({ field }) => unread.some((name) => name === field)).map(({ label }) => label);
  return (
    <View style={styles.card}>
      {FIELDS.map(({ field, label, placeholder }) => (
        <View key={field}>
          <Text style={styles.label}>{label}</Text>
          {field === 'price' ? (
            <PriceField
              label={`${label} ${number}`}
              placeholder={placeholder}
              price={typed.price}
              onChange={(price) => onChange({ price })}
            />
          ) : (
            <TextInput
              accessibilityLabel={`${label} ${number}`}
              placeholder={placeholder}
              keyboardType={field === 'participationLimit' ? 'numeric' : 'default'}
              value={typed[field]}
              style={styles.entry}
              onChangeText={(text) => onChange({ [field]: text })}
            />
          )}
        </View>
      ))}
      {labels.length > 0 && <Text style={styles.unread}>{`직접 확인 필요: ${labels.join(', ')}`}</Text>}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * `half` gives both buttons in the row an equal share of its width.
 */
const styles = StyleSheet.create({
  page: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    alignSelf: 'center',
    gap: spacing.md,
    padding: spacing.lg,
  },
  title: { fontSize: 22, lineHeight: 31, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  label: { marginBottom: spacing.xs, fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
  entry: {
    minHeight: 48,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: FUNNEL_BUTTON.radius,
    fontSize: 16,
    color: colors.ink,
  },
  unread: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: colors.accent },
  error: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.accent },
  row: { flexDirection: 'row', gap: spacing.sm },
  half: { flex: 1 },
  note: { fontSize: 13, lineHeight: 19, color: colors.secondary },
});
