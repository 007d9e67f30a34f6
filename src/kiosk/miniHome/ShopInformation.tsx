/*
 * Shows where a shop is and a row of four buttons for reaching it or passing it on. Each entry of
 * `ways` carries an `open` that is either a function or an empty value, and that one value decides
 * whether its button can be pressed, how strongly it shows and what a press does. Sharing is the
 * only way with state here: its checks run on the press, and only then does `isShared` bring up
 * the sheet of chat rooms.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { chatRoomListState } from '@/core/atoms/chat';
import { idState, nicknameState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import { openWebAddress, webAddressOf } from '@/core/webAddress';
import { openVisitPhone } from '@/location/visitTarget';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ChatRoomSheet } from './ChatRoomSheet';
import { tellOfChat } from './contactShop';
import type { ShopPage } from './shopPage';

/** Where the shop is, and the ways to it. */
export function ShopInformation({ page, isOwner }: { page: ShopPage; isOwner: boolean }) {
  const [isShared, setIsShared] = useState(false);
  const { address, detailAdress, phone, homepageUrl, paymentNote } = page;
  // Joins only the parts that are there: '정자로 5' and '2층' give '정자로 5 2층', while a missing floor
  // leaves no space at the end. With neither part it is '', which hides the line below.
  const place = [address, detailAdress].filter(Boolean).join(' ');

  const openChatSharePicker = () => {
    // Both atoms are read at the moment of the press, so a member who has got a nickname since the
    // last render passes.
    if (!readAtom(idState) || !readAtom(nicknameState)) return tell('', t('RM_MINIHOMEPAGE_4E1823A6'));
    // A list that is null counts as one without rooms, so the sheet doesn't open with nothing to
    // choose from.
    if (Object.keys(readAtom(chatRoomListState) ?? {}).length === 0) return tell('', t('RM_MINIHOMEPAGE_552918AA'));
    setIsShared(true);
  };

  // An empty `phone` or an address that `webAddressOf` turns down makes `open` falsy, which
  // disables and dims the button instead of removing it. Chat and share have a function in any
  // case. The labels serve as React keys, so no two may be the same.
  const ways = [
    { icon: 'call', label: t('RM_MINIHOMEPAGE_DBC38CAC'), open: phone && (() => openVisitPhone(page)) },
    { icon: 'chat-bubble-outline', label: t('RM_MINIHOMEPAGE_FAA33AE2'), open: tellOfChat },
    {
      icon: 'language',
      label: t('EVENT_ADD_LABEL_HOMEPAGE_ELECTION'),
      open: webAddressOf(homepageUrl) && (() => openWebAddress(homepageUrl)),
    },
    { icon: 'share', label: t('RM_MINIHOMEPAGE_D4B7FCE7'), open: openChatSharePicker },
  ] as const;

  // Customers see the payment line only when the shop has a note; its merchant gets a text in its
  // place.
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {t('RM_MINIHOMEPAGE_45237724')}
      </Text>
      {place !== '' && <Text style={styles.text}>{place}</Text>}
      <View style={styles.ways}>
        {ways.map(({ icon, label, open }) => (
          <HighlightPressable
            key={label}
            accessibilityLabel={label}
            disabled={!open}
            opacity={0.6}
            style={[styles.way, !open && styles.missing]}
            onPress={() => open && void open()}
          >
            <Icon name={icon} size={22} color={colors.ink} />
            <Text numberOfLines={1} style={styles.label}>
              {label}
            </Text>
          </HighlightPressable>
        ))}
      </View>
      {(paymentNote || isOwner) && <Text style={styles.text}>{paymentNote || t('RM_MINIHOMEPAGE_38DBEF7C')}</Text>}
      {isShared && <ChatRoomSheet page={page} onClose={() => setIsShared(false)} />}
    </View>
  );
}

/**
 * Standing below the component is fine: its body reads `colors` and `styles` only when it renders,
 * after the module has run.
 */
const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.xl, borderRadius: radius.card, backgroundColor: colors.surface },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  ways: { flexDirection: 'row', gap: spacing.sm },
  way: {
    flex: 1,
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 14,
    backgroundColor: colors.neutralSurface,
  },
  missing: { opacity: 0.4 },
  label: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: colors.ink },
});
