import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { wonText } from '@/core/values/money';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { openKioskMenuCreate } from '@/kiosk/openKioskMenu';
import type { WayBack } from '@/kiosk/routeParams';
import { knownKioskMenu, loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type MiniHomeMenuItem, type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';

const SHOWN = 4;

interface KioskMenuStripProps extends Required<WayBack> {
  /** Takes a menu item over into the event. Without it the menu is only shown. */
  onApplyMenuItem?: (item: MiniHomeMenuItem) => void;
  /** The item that the event is about. */
  chosenId?: string | null;
}

/** The menu of the advertiser's kiosk, from which an event can take its product. */
export function KioskMenuStrip({ onApplyMenuItem, chosenId, ...back }: KioskMenuStripProps) {
  const navigation = useNavigation();
  /** Undefined while it loads: without it the strip would offer to make a menu to a shop that has one. */
  const [menu, setMenu] = useState<MiniHomePayload | null | undefined>(() => {
    const known = knownKioskMenu();
    return known ? normalizeMiniHomePayload(known) : undefined;
  });
  const [isWhole, setIsWhole] = useState(false);
  // Null says that the menu couldn't be loaded, or that there is none: one that is known already stays.
  const loader = useLoader<MiniHomePayload | null>((found) => setMenu((known) => found ?? known ?? null));
  useAskOnReturn('kiosk menu', () => {
    void loader.load('kiosk menu', async () => {
      const kiosk = await loadOwnedKioskMenu();
      return kiosk && normalizeMiniHomePayload(kiosk);
    });
  });

  const items = menu?.menuItems ?? [];
  const hasMenu = items.length > 0;
  const create = () => openKioskMenuCreate(navigation, back);
  const edit = () => {
    // These tell what an earlier menu was read from, and would have it read again.
    const { imageUri, imageUris, manualMenuText, analysisRunKey, ...params } = back.returnParams;
    navigation.push('EventAdd0_5Analyze', { ...params, returnTo: back.returnTo });
  };

  if (menu === undefined) {
    return (
      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>{t('KIOSK_STRIP_TITLE')}</Text>
        <Text style={pageStyles.cardSubtitle}>메뉴를 불러오고 있어요…</Text>
      </View>
    );
  }

  return (
    <View style={pageStyles.card}>
      <Text style={pageStyles.cardTitle}>{t('KIOSK_STRIP_TITLE')}</Text>
      <Text style={pageStyles.cardSubtitle}>
        {hasMenu
          ? t('KIOSK_STRIP_SUB_COUNT', { count: items.length, store: menu?.businessName })
          : t('KIOSK_STRIP_SUB_EMPTY')}
      </Text>
      {hasMenu && (
        <View style={styles.items}>
          {(isWhole ? items : items.slice(0, SHOWN)).map((item) => (
            <HighlightPressable
              key={item.id}
              aria-selected={item.id === chosenId}
              style={[styles.item, item.id === chosenId && pageStyles.optionChosen]}
              opacity={0.7}
              disabled={!onApplyMenuItem}
              onPress={() => onApplyMenuItem?.(item)}
            >
              <Text numberOfLines={1} style={styles.itemText}>
                {item.unitPrice ? `${item.name} · ${wonText(item.unitPrice)}` : item.name}
              </Text>
            </HighlightPressable>
          ))}
          {!isWhole && items.length > SHOWN && (
            <HighlightPressable
              accessibilityLabel={`메뉴 ${items.length - SHOWN}개 더 보기`}
              style={styles.item}
              opacity={0.7}
              onPress={() => setIsWhole(true)}
            >
              <Text style={styles.more}>{`+${items.length - SHOWN}`}</Text>
            </HighlightPressable>
          )}
        </View>
      )}
      <View style={styles.buttons}>
        <LineButton
          text={t(hasMenu ? 'KIOSK_STRIP_RESCAN' : 'KIOSK_STRIP_SCAN')}
          isAccent
          style={styles.button}
          onPress={create}
        />
        <HighlightPressable style={[styles.button, styles.filled]} opacity={0.8} onPress={edit}>
          <Text style={styles.filledText}>{t(hasMenu ? 'KIOSK_STRIP_EDIT' : 'KIOSK_STRIP_CREATE')}</Text>
        </HighlightPressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  items: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, marginTop: 12 },
  item: {
    maxWidth: '100%',
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 22,
  },
  itemText: { fontSize: 14, fontWeight: '600', color: EVENT_ADD_UI.text },
  more: { fontSize: 14, fontWeight: '700', color: EVENT_ADD_UI.muted },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 16 },
  button: { flex: 1 },
  filled: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: EVENT_ADD_UI.primary,
  },
  filledText: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: '#FFFFFF' },
});
