/*
 * Draws the step an advertiser sees once registered. What the screen around it knows goes to
 * `useReturningAdvertiser`, and until that yields a profile only a spinner shows. The finished
 * profile then feeds either `KioskBridgeOnboarding` or the default view: a progress row, a card of
 * the advertiser's details and the photo buttons. The component keeps no state of its own, since
 * the recalled profile and its failure live in the hook. The ways onward come in as optional
 * callbacks, and a missing one takes its button with it.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { WideButton } from '@/ui/controls/WideButton';
import { Icon } from '@/ui/icons/Icon';
import { FunnelStep } from './FunnelStep';
import { KioskBridgeOnboarding, RegisteredBadge, type ShopActions, TextButton } from './KioskBridgeOnboarding';
import { type KnownAdvertiser, shownAddressOf, storeNameOf, useReturningAdvertiser } from './returningAdvertiser';

/**
 * Every field is optional, the inherited ones too, so the step can be rendered with no props while
 * its parent still loads.
 */
interface ReturningAdvertiserProps extends KnownAdvertiser, ShopActions {
  /** With the menu board, from which the kiosk is made; else with the way that lies ahead. */
  variant?: 'default' | 'kioskBridge';
  /** The screen around it still looks for the advertiser. */
  loading?: boolean;
  /** Shows what this phone keeps of the advertiser, too. */
  rehydrateEnabled?: boolean;
}

/**
 * The labels double as React keys, so no two may be alike. Their number and the current position
 * are also written out in the "2 / 6" text below, which has to change together with this list.
 */
const ADVERTISER_FUNNEL_STEPS = ['광고주', '상품 등록', '이벤트', '미리보기', '심사', '노출'];

/** Greets an advertiser whose registration is done, and asks for the photos that come next. */
export function EventAdd0ReturningAdvertiserStep(props: ReturningAdvertiserProps) {
  const { variant = 'default', loading = false, rehydrateEnabled = false } = props;
  const { onTakePhoto, onGalleryUpload, onEditInfo, onRecheckInfo, onSkip, ...others } = props;
  // Picked by name because `others` still holds `variant`, `loading` and `rehydrateEnabled`, which
  // say nothing about the advertiser. The hook compares `known` by its JSON text, so a new object
  // at each render doesn't start a new recall.
  const { businessName, ownerName, phone, email, homepage, address, addresses, rawText, draftAdvertiser } = others;
  const known = { businessName, ownerName, phone, email, homepage, address, addresses, rawText, draftAdvertiser };
  // Stands before the early return because hooks must run in the same order at each render.
  // Without `rehydrateEnabled` the profile is built from the props at once and is never null, so
  // then only `loading` can bring up the spinner.
  const { profile, hasFailed } = useReturningAdvertiser(known, rehydrateEnabled);
  // `loading` outweighs a profile that is already there, and it also holds back the failure text
  // and its button. After a failed recall the profile stays null, so manual entry has to be
  // offered inside this branch.
  if (loading || !profile) {
    return (
      <View style={styles.waiting} aria-live="polite">
        <ActivityIndicator size="large" color={EVENT_ADD_UI.primary} />
        <Text style={pageStyles.cardSubtitle}>
          {!loading && hasFailed ? '저장된 광고주 정보를 다시 불러오는 중' : '광고주 정보를 확인하는 중입니다.'}
        </Text>
        {!loading && hasFailed && onEditInfo && <TextButton text="수동으로 입력하기" onPress={onEditInfo} />}
      </View>
    );
  }
  const storeName = storeNameOf(profile);
  if (variant === 'kioskBridge') {
    const actions = { onTakePhoto, onGalleryUpload, onEditInfo, onRecheckInfo, onSkip };
    // An empty `storeName` may be passed on: the card over there puts a general wording in its
    // place.
    return <KioskBridgeOnboarding storeName={storeName} phone={profile.phone} {...actions} />;
  }
  // Index 0 is done and index 1 is current, which makes the second of six steps, as the text above
  // the row says.
  return (
    <>
      <View style={styles.head}>
        <View style={styles.check}>
          <Icon name="check" size={28} color="#FFFFFF" />
        </View>
        <Text role="heading" style={[pageStyles.pageTitle, styles.centred]}>
          광고주 등록이 완료되었습니다
        </Text>
        <Text style={[pageStyles.cardSubtitle, styles.centred]}>보상마켓 이벤트를 생성할 준비가 되었습니다.</Text>
      </View>
      <View>
        <Text style={pageStyles.fieldLabel}>광고주 등록 완료 · 진행 단계 2 / 6</Text>
        <View style={styles.row}>
          {ADVERTISER_FUNNEL_STEPS.map((label, index) => (
            <FunnelStep
              key={label}
              {...{ index, label }}
              state={index === 0 ? 'done' : index === 1 ? 'current' : 'pending'}
              isLast={index === ADVERTISER_FUNNEL_STEPS.length - 1}
            />
          ))}
        </View>
      </View>
      <View style={pageStyles.card}>
        <View style={styles.line}>
          <Text style={styles.label}>회사명</Text>
          <Text style={styles.value}>{storeName}</Text>
        </View>
        <View style={styles.actions}>
          <RegisteredBadge />
          {onEditInfo && <TextButton text="수정" onPress={onEditInfo} />}
          {onRecheckInfo && <TextButton text="명함으로 수정" onPress={onRecheckInfo} />}
        </View>
        <LabelRow label="대표자" value={profile.ownerName} />
        <LabelRow label="휴대전화" value={profile.phone} />
        <LabelRow label="이메일" value={profile.email} />
        <LabelRow label="홈페이지" value={profile.homepage} />
        <LabelRow label="주소" value={shownAddressOf(profile)} />
      </View>
      {(onTakePhoto || onGalleryUpload) && (
        <View style={[pageStyles.card, styles.next]}>
          <Text style={pageStyles.cardTitle}>다음 단계</Text>
          <Text style={pageStyles.cardSubtitle}>{'사업 자료를 업로드하면\n자동으로 상품·행사 정보를 정리합니다.'}</Text>
          <Text style={pageStyles.hint}>예상 소요 시간 : 약 30초</Text>
          {onTakePhoto && <WideButton text="상품·행사 사진 찍기" onPress={onTakePhoto} />}
          {onGalleryUpload && <LineButton isAccent text="저장된 사진 사용" onPress={onGalleryUpload} />}
        </View>
      )}
    </>
  );
}

/**
 * Gives false for a blank value, which React draws as nothing, so a phone of "  " leaves out its
 * label as well.
 */
const LabelRow = ({ label, value }: { label: string; value: string }) =>
  value.trim() !== '' && (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <Text numberOfLines={2} style={styles.value}>
        {value}
      </Text>
    </View>
  );

/**
 * The radius of 26 is half of 52, which makes `check` a circle. The fixed label width lines the
 * values up in one column, and the line height of 23 shared by `label` and `value` keeps their
 * rows level despite different font sizes.
 */
const styles = StyleSheet.create({
  waiting: { alignItems: 'center', gap: 12, paddingVertical: 40 },
  head: { alignItems: 'center', gap: 4 },
  centred: { textAlign: 'center' },
  check: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 8,
    borderRadius: 26,
    backgroundColor: EVENT_ADD_UI.primary,
  },
  row: { flexDirection: 'row' },
  line: { flexDirection: 'row', gap: 8, paddingVertical: 6 },
  label: { width: 72, fontSize: 14, lineHeight: 23, color: EVENT_ADD_UI.muted },
  value: { flex: 1, fontSize: 16, lineHeight: 23, fontWeight: '600', color: EVENT_ADD_UI.text },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, marginBottom: 4 },
  next: { gap: 8 },
});
