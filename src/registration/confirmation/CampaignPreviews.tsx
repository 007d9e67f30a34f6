/*
 * Draws three small pictures of one campaign: its card in the market, its detail page and its
 * kiosk menu. All three take the same Campaign object and stand in the same frame, which blocks
 * touches and carries the preview mark, so their buttons are plain texts. Photos and chips are
 * shared between them, and what the shop hasn't filled in is either replaced by a short text or
 * left out. Nothing here holds state or changes the campaign.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { wonText } from '@/core/values/money';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { priceText } from '@/menu/menuPrice';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type Campaign, type CampaignMenu, menuNames } from './campaign';

/** Shows what customers will see; nothing in it can be pressed. */
const Preview = ({ children }: { children: ReactNode }) => (
  <View pointerEvents="none" style={styles.preview}>
    {children}
    <Text style={styles.mark}>미리보기</Text>
  </View>
);

/**
 * The frame is sized by these values and not by the picture, so the layout stays the same while a
 * picture loads or where there is none.
 */
interface PhotoProps {
  address: string;
  /** Where there is none. */
  none: string;
  height: number;
  /**
   * Without it the frame stretches to the width of its parent, as on the card and in the kiosk
   * tiles.
   */
  width?: number;
}

/**
 * An empty address counts as none. The picture is laid over the whole frame and cropped to cover
 * it, so its own proportions never change the height.
 */
const Photo = ({ address, none, height, width }: PhotoProps) => (
  <View style={[styles.photo, { height, width }]}>
    {address ? (
      <Picture source={address} contentFit="cover" style={StyleSheet.absoluteFill} />
    ) : (
      <Text style={styles.faint}>{none}</Text>
    )}
  </View>
);

/**
 * The text is also the key, so one row must not hold the same text twice.
 */
const Chips = ({ texts }: { texts: string[] }) => (
  <View style={styles.chips}>
    {texts.map((text) => (
      <Text key={text} style={styles.chip}>
        {text}
      </Text>
    ))}
  </View>
);

/**
 * The photo and the points share a View of their own because the points are placed from its lower
 * left corner; without it they would be placed from the corner of the whole card. The line of
 * menus is left out when there are none, so its label never stands alone.
 */
export const RewardMarketCardPreview = ({ campaign }: { campaign: Campaign }) => (
  <Preview>
    <View>
      <Photo address={campaign.cardImage} none="이미지 없음" height={140} />
      <Text style={styles.points}>{`+${POINT_PER_PARTICIPANT}P`}</Text>
    </View>
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.faint}>
        {campaign.storeName}
      </Text>
      <Text numberOfLines={2} style={styles.title}>
        {campaign.title}
      </Text>
      <Chips texts={['방문인증', '지역화폐', '직거래']} />
      {campaign.menus.length > 0 && (
        <Text numberOfLines={1} style={styles.text}>
          {`대표 메뉴: ${menuNames(campaign)}`}
        </Text>
      )}
    </View>
  </Preview>
);

/**
 * Shows the first four dishes at most. A dish whose price is null is listed by name only, while a
 * price of 0 is still written out, since the test is for null and not for a falsy value. An empty
 * address or phone number gives way to a text saying that it will follow.
 */
export const EventDetailPreview = ({ campaign }: { campaign: Campaign }) => (
  <Preview>
    <View style={styles.words}>
      <View style={styles.store}>
        <Photo address={campaign.cardImage} none="사진 없음" height={60} width={60} />
        <View style={styles.storeWords}>
          <Text numberOfLines={1} style={styles.title}>
            {campaign.storeName}
          </Text>
          <Text numberOfLines={1} style={styles.text}>
            {campaign.address || '주소 등록 예정'}
          </Text>
          <Text numberOfLines={1} style={styles.text}>
            {campaign.phone || '전화번호 등록 예정'}
          </Text>
        </View>
      </View>
      <Chips texts={[`🎁 방문 인증 +${POINT_PER_PARTICIPANT}P`, '💳 지역화폐 혜택']} />
      <Chips texts={['예약', '포장', '배달', '키오스크']} />
      {campaign.menus.length > 0 && <Text style={styles.title}>대표 메뉴</Text>}
      {campaign.menus.slice(0, 4).map(({ name, price }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a menu may name a dish twice.
        <View key={place} style={styles.dish}>
          <Text style={[styles.text, styles.dishName]}>{name}</Text>
          {price !== null && <Text style={styles.text}>{wonText(price)}</Text>}
        </View>
      ))}
      <Text style={styles.button}>이벤트 참여하기</Text>
    </View>
  </Preview>
);

/**
 * Six dishes at most, which makes two rows of three: with eight menus the last two are left out.
 * Without menus a hint stands above the empty grid, and the order button stays.
 */
export const KioskPreview = ({ campaign: { storeName, menus } }: { campaign: Campaign }) => (
  <Preview>
    <View style={styles.kioskHead}>
      <Text numberOfLines={1} style={styles.kioskName}>
        {storeName}
      </Text>
      <Text style={styles.kioskAll}>전체 메뉴</Text>
    </View>
    <View style={styles.words}>
      {menus.length === 0 && <Text style={styles.faint}>메뉴 등록 후 표시됩니다</Text>}
      <View style={styles.grid}>
        {menus.slice(0, 6).map((menu, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a menu may name a dish twice.
          <KioskDish key={place} {...menu} />
        ))}
      </View>
      <Text style={styles.button}>주문하기</Text>
    </View>
  </Preview>
);

/**
 * Unlike the detail page, a tile keeps its price line even where the price is null and leaves the
 * wording to priceText, so the tiles keep their lines in step.
 */
const KioskDish = ({ name, price, imageUri }: CampaignMenu) => (
  <View style={styles.tile}>
    <Photo address={imageUri} none="사진 없음" height={64} />
    <Text numberOfLines={1} style={styles.text}>
      {name}
    </Text>
    <Text style={styles.faint}>{priceText(price)}</Text>
  </View>
);

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * Three tiles of 33.33% come to 99.99%, so they fit in one row; a little more each would push the
 * third to the next. The grid's margin of -4 cancels the tiles' padding of 4 at the outer edges,
 * which keeps them flush with the button below. The right padding of kioskName keeps a long shop
 * name from running under the preview mark. Rounded texts need overflow 'hidden', as iOS doesn't
 * clip their background otherwise.
 */
const styles = StyleSheet.create({
  preview: {
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  mark: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    paddingHorizontal: 6,
    borderRadius: 6,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 17,
    color: colors.surface,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  photo: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.neutralSurface,
    overflow: 'hidden',
  },
  points: {
    position: 'absolute',
    bottom: spacing.sm,
    left: spacing.sm,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: radius.pill,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 19,
    fontWeight: '800',
    color: colors.surface,
    backgroundColor: EVENT_ADD_UI.primary,
  },
  words: { gap: spacing.sm, padding: spacing.md },
  title: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.text },
  text: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.text },
  faint: { fontSize: 12, lineHeight: 18, color: EVENT_ADD_UI.muted },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: radius.pill,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    color: EVENT_ADD_UI.primaryText,
    backgroundColor: EVENT_ADD_UI.primarySurface,
  },
  store: { flexDirection: 'row', gap: spacing.md },
  storeWords: { flex: 1 },
  dish: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm },
  dishName: { flexShrink: 1 },
  button: {
    paddingVertical: 10,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '700',
    textAlign: 'center',
    color: colors.surface,
    backgroundColor: EVENT_ADD_UI.primary,
  },
  kioskHead: { padding: spacing.md, backgroundColor: colors.darkSurface },
  kioskName: { paddingRight: 56, fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.surface },
  kioskAll: { fontSize: 12, lineHeight: 18, color: '#C9D2F0' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.sm, marginHorizontal: -4 },
  tile: { width: '33.33%', paddingHorizontal: 4 },
});
