/*
 * Shows what is known of a shop as read-only cards: the hero with logo and status, a notice, the
 * details, the state of the owner's data and the promotion links. The components keep no state and
 * work out their texts from the props at each render. Details and promotion links share `Section`
 * for the frame and `InfoRow` for the lines, so a blank value looks the same in both. The only way
 * out of these cards is `onChangeLogo`, which the caller may leave out.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { formatEventDate, onKoreanClock } from '@/core/values/dates';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { informationStyles as styles } from './informationStyles';
import { PROMOTION_FIELDS, type Shop } from './shopInformation';

/**
 * Typed over `Shop['source']`, so a new source doesn't compile until it has a label here.
 */
const SOURCES: Record<Shop['source'], string> = {
  server: '승인된 광고주 정보',
  phone: '이 기기에서 확인한 정보',
  card: '명함 인식 정보',
};

/**
 * The hero's subtitle when no date of saving is known. With a date, neither of these appears.
 */
const KEPT = {
  approved: '승인한 광고주 정보를 안전하게 보관하고 있습니다.',
  unconfirmed: '지금은 등록 여부를 확인할 수 없어 이 기기에 있는 정보를 보여 드려요.',
};

/**
 * Shared by the hero and the owner card, so that both judge the registration by the same flag.
 */
interface ShopCardProps {
  shop: Shop;
  /** What only a phone or a business card knows may never have been registered. */
  isRegistered: boolean;
}

/** The shop at a glance. With `onChangeLogo` the logo can be changed. */
export function ShopHero({ shop, isRegistered, onChangeLogo }: ShopCardProps & { onChangeLogo?: () => void }) {
  // Trimmed first, so a name of nothing but spaces counts as missing: the heading falls back to
  // the request for a name, and the badge asks for a check even if the shop is registered.
  const name = shop.current.businessName.trim();
  // A logo that was just picked goes before the stored one, so the choice is visible at once. `||`
  // also passes over an empty string, which leads to the storefront icon instead of a picture
  // without a source.
  const logo = shop.newLogo?.uri || shop.logo;
  // Zero means that no time is known and makes `day` false, so the subtitle takes its text from
  // `KEPT`. Without this check, zero would be shown as a date in 1970.
  const day = shop.updatedAt > 0 && formatEventDate(onKoreanClock(new Date(shop.updatedAt)));
  return (
    <View style={styles.advertiserHeroCard}>
      <View style={styles.advertiserLogoWrap}>
        {logo ? (
          <Picture accessibilityLabel="매장 로고" source={{ uri: logo }} style={styles.advertiserHeroLogo} />
        ) : (
          <View style={styles.advertiserHeroLogo}>
            <Icon name="storefront" size={38} color={QUILLORA_TOKENS.colors.accent} />
          </View>
        )}
        {onChangeLogo && (
          <HighlightPressable
            accessibilityLabel="광고주 로고 변경"
            hitSlop={8}
            opacity={0.8}
            style={styles.advertiserLogoEditButton}
            onPress={onChangeLogo}
          >
            <Text style={styles.advertiserLogoEditText}>변경</Text>
          </HighlightPressable>
        )}
      </View>
      <View style={styles.advertiserHeroBody}>
        <View style={styles.advertiserHeroStatusRow}>
          <Text style={styles.advertiserStatusBadge}>{name && isRegistered ? '등록 완료' : '정보 확인 필요'}</Text>
          <Text style={styles.advertiserSourceBadge}>{SOURCES[shop.source]}</Text>
        </View>
        <Text role="heading" numberOfLines={2} style={styles.advertiserHeroTitle}>
          {name || '상호명을 등록해 주세요'}
        </Text>
        <Text style={styles.advertiserHeroSubtitle}>
          {day ? `${day} 기준으로 저장된 정보입니다.` : KEPT[isRegistered ? 'approved' : 'unconfirmed']}
        </Text>
      </View>
    </View>
  );
}

export function UsageNotice() {
  return (
    <View style={styles.advertiserNoticeCard}>
      <View style={styles.advertiserNoticeDot} />
      <View style={styles.advertiserNoticeBody}>
        <Text style={styles.advertiserNoticeTitle}>이벤트와 키오스크에 사용되는 정보예요</Text>
        <Text style={styles.advertiserNoticeText}>
          수정한 내용은 앞으로 만드는 이벤트와 키오스크 메뉴에 반영됩니다.
        </Text>
      </View>
    </View>
  );
}

/**
 * `last` and `accent` only change the look of a row. The caller has to set `last`, since a row
 * doesn't know its place in the section.
 */
interface InfoRowProps {
  label: string;
  value: string;
  /**
   * Adds a small margin below the row, because the section card has no bottom padding of its own.
   */
  last?: boolean;
  accent?: boolean;
}

/**
 * Puts a placeholder where the value is blank, so callers can pass empty strings. The accent
 * colour is left off then, or the placeholder would look like a link.
 */
function InfoRow({ label, value, last = false, accent = false }: InfoRowProps) {
  const shown = value.trim();
  return (
    <View style={[styles.advertiserInfoRow, last && styles.advertiserInfoRowLast]}>
      <Text style={styles.advertiserInfoLabel}>{label}</Text>
      <Text selectable style={[styles.advertiserInfoValue, accent && shown !== '' && styles.advertiserInfoValueAccent]}>
        {shown || '미등록'}
      </Text>
    </View>
  );
}

/**
 * Frames a group of rows with a heading and a note. It draws the frame even without children, so a
 * caller with nothing to show has to leave out the whole section.
 */
function Section({ title, note, children }: { title: string; note: string; children: ReactNode }) {
  return (
    <View style={styles.advertiserSectionCard}>
      <View style={styles.advertiserSectionHeader}>
        <Text role="heading" style={styles.advertiserSectionTitle}>
          {title}
        </Text>
        <Text style={styles.advertiserSectionDescription}>{note}</Text>
      </View>
      {children}
    </View>
  );
}

export function ShopDetails({ shop }: { shop: Shop }) {
  // Taken from `current`, the values that the form edits, and not from `saved`.
  const { businessName, adress, detailAdress, homepageUrl } = shop.current;
  // Blank parts are dropped before joining, so no stray space remains: '정자로 5' with an empty
  // detail gives '정자로 5'. If both are blank the result is '', and `InfoRow` shows its placeholder.
  const address = [adress, detailAdress].map((part) => part.trim()).filter(Boolean);
  return (
    <>
      <Section title="기본 정보" note="명함 인식 및 승인 정보">
        <InfoRow label="대표자" value={shop.ownerName} />
        <InfoRow label="대표 연락처" value={shop.phone} />
        <InfoRow last label="이메일" value={shop.email} />
      </Section>
      <Section title="사업장 정보" note="고객에게 표시되는 정보">
        <InfoRow label="상호명" value={businessName} />
        <InfoRow label="주소" value={address.join(' ')} />
        <InfoRow last accent label="홈페이지" value={homepageUrl} />
      </Section>
    </>
  );
}

/**
 * Registration alone isn't enough for the check mark: the owner's name and phone have to be there
 * too.
 */
export function OwnerVerification({ shop, isRegistered }: ShopCardProps) {
  // This may hold a string instead of a boolean, so it is used only as a condition and never
  // rendered.
  const isKnown = isRegistered && shop.ownerName && shop.phone;
  const title = isKnown ? '대표자 정보 등록 완료' : '대표자 확인 필요';
  // A count of 3 adds ' · 등록 항목 3개' to the title; a count of 0 adds nothing.
  const details = shop.ownerDetails > 0 ? ` · 등록 항목 ${shop.ownerDetails}개` : '';
  return (
    <View style={styles.advertiserVerificationCard}>
      <View style={styles.advertiserVerificationMark}>
        <Icon name={isKnown ? 'check' : 'priority-high'} size={18} color="#fff" />
      </View>
      <View style={styles.advertiserVerificationBody}>
        <Text style={styles.advertiserVerificationTitle}>{title + details}</Text>
        <Text style={styles.advertiserVerificationText}>
          생년월일·성별·통신사 상세정보는 설정의 ‘내 계정’에서 확인할 수 있습니다.
        </Text>
      </View>
    </View>
  );
}

export function PromotionChannels({ shop: { current } }: { shop: Shop }) {
  // Numbered before the blank ones are filtered out, so each link keeps the number of its field in
  // the form. If only the second field is filled, its row says '홍보 URL 2'.
  const channels = PROMOTION_FIELDS.map((field, place) => [`홍보 URL ${place + 1}`, current[field].trim()] as const);
  const known = channels.filter(([, address]) => address);
  // Without any link the whole card goes, heading included. Below, `last` is judged by the
  // filtered list, since the last field itself may be blank.
  if (known.length === 0) return null;
  return (
    <Section title="홍보 채널" note="이벤트에 연결할 수 있어요">
      {known.map(([label, address], place) => (
        <InfoRow key={label} accent label={label} value={address} last={place === known.length - 1} />
      ))}
    </Section>
  );
}
