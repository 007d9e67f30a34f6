import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAskOnReturn, useLoader } from '@/core/loading';
import type { Row } from '@/core/values/read';
import { readForm } from '@/eventForm/formFields';
import { checkMenu } from '@/eventForm/offer/checkMenu';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { openKioskMenuCreate } from '@/kiosk/openKioskMenu';
import type { WayBack } from '@/kiosk/routeParams';
import { findOwnedKioskMenu, knownKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type MiniHomeMenuItem, type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { DishRows } from './DishRows';

interface KioskMenuStripProps extends Required<WayBack> {
  /** Takes a menu item over into the event. Without it the menu is only shown. */
  onApplyMenuItem?: (item: MiniHomeMenuItem) => void;
  /** The item that the event is about. */
  chosenId?: string | null;
}

/** Null where the shop has none. */
type Menu = MiniHomePayload | null | 'loading' | 'failed';

const readMenu = (kiosk: Row | null): MiniHomePayload | null => kiosk && normalizeMiniHomePayload(kiosk);

/** The kiosk may have changed its price since the event took it: the same dish would stand there at two. */
function followPrice(menu: MiniHomePayload | null, chosenId: string | null | undefined): void {
  const { kioskConfirmedRegularPrice: price } = readForm();
  const dish = menu?.menuItems.find(({ id }) => id === chosenId);
  if (dish && price !== null && dish.unitPrice !== price) void checkMenu();
}

/** The menu of the advertiser's kiosk, from which an event can take its product. */
export function KioskMenuStrip({ onApplyMenuItem, chosenId, ...back }: KioskMenuStripProps) {
  const navigation = useNavigation();
  const [menu, setMenu] = useState<Menu>(() => readMenu(knownKioskMenu()) ?? 'loading');
  /** The list was opened beside this dish: another one folds it again, wherever it was chosen. */
  const [openedBeside, setOpenedBeside] = useState<string>();
  const loader = useLoader<MiniHomePayload | null | 'failed'>((found) => {
    // A menu that is known already stays where another one can't be had.
    setMenu((known) => (found === 'failed' && known && known !== 'loading' ? known : found));
    if (found !== 'failed') followPrice(found, chosenId);
  });
  const load = () => void loader.load('kiosk menu', () => findOwnedKioskMenu().then(readMenu, () => 'failed' as const));
  useAskOnReturn('kiosk menu', load);

  const loaded = menu === 'loading' || menu === 'failed' ? null : menu;
  const items = loaded?.menuItems ?? [];
  const hasMenu = items.length > 0;
  const chosen = items.find(({ id }) => id === chosenId);
  const isListOpen = !chosen || openedBeside === chosen.id || !onApplyMenuItem;
  const press = (item: MiniHomeMenuItem) => {
    if (isListOpen) onApplyMenuItem?.(item);
    setOpenedBeside(isListOpen ? undefined : item.id);
  };
  const create = () => openKioskMenuCreate(navigation, back);
  const edit = () => {
    // These tell what an earlier menu was read from, and would have it read again.
    const { imageUri, imageUris, manualMenuText, analysisRunKey, ...params } = back.returnParams;
    navigation.push('EventAdd0_5Analyze', { ...params, returnTo: back.returnTo });
  };
  const about = {
    loading: '메뉴를 불러오고 있어요…',
    failed: '메뉴를 불러오지 못했어요. 저장된 메뉴는 그대로 있어요.',
    none: t('KIOSK_STRIP_SUB_EMPTY'),
    some: t('KIOSK_STRIP_SUB_COUNT', { count: items.length, store: loaded?.businessName }),
  };
  const state = menu === 'loading' || menu === 'failed' ? menu : hasMenu ? 'some' : 'none';

  return (
    <View style={pageStyles.card}>
      <Text style={pageStyles.cardTitle}>{t('KIOSK_STRIP_TITLE')}</Text>
      <Text role="status" style={pageStyles.cardSubtitle}>
        {about[state]}
      </Text>
      {state === 'loading' && [80, 130, 110, 140].map((width) => <View key={width} style={[styles.bar, { width }]} />)}
      {state === 'some' && (
        <DishRows dishes={items} chosen={chosen} isOpen={isListOpen} onPress={onApplyMenuItem && press} />
      )}
      {state === 'failed' && (
        <View style={styles.main}>
          <RetryButton
            onPress={() => {
              setMenu('loading');
              load();
            }}
          />
        </View>
      )}
      {state === 'none' && (
        <View style={styles.main}>
          <RetryButton label={t('KIOSK_STRIP_SCAN')} onPress={create} />
          <QuietButton text={t('KIOSK_STRIP_CREATE')} onPress={edit} />
        </View>
      )}
      {state === 'some' && isListOpen && (
        <View style={styles.links}>
          <QuietButton text={t('KIOSK_STRIP_RESCAN')} onPress={create} />
          <QuietButton text={t('KIOSK_STRIP_EDIT')} onPress={edit} />
        </View>
      )}
    </View>
  );
}

/** For whoever came to change the menu: the way on is another one. */
const QuietButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <HighlightPressable opacity={0.6} style={styles.quiet} onPress={onPress}>
    <Text style={styles.quietText}>{text}</Text>
  </HighlightPressable>
);

const { colors, layout } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  bar: { height: 20, marginTop: 20, borderRadius: 10, backgroundColor: colors.disabledSurface },
  main: { gap: 8, marginTop: 16 },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, marginTop: 4 },
  quiet: { minHeight: layout.touchTarget, alignItems: 'center', justifyContent: 'center' },
  quietText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.muted },
});
