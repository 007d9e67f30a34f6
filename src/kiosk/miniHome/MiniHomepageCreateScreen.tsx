/*
 * Offers the ways to start a shop's page: picking photos of the menu board, analysing the photo
 * already there, opening the menu editor, or going to the onboarding funnel. `useBoardPhotos`
 * holds the photo work, and the screen only reflects its state: a shown photo adds the preview and
 * the analyse button, and reading covers the screen with a modal that can stop it. The route's
 * params are handed on to the photo hook and the menu editor, so a way back given to this screen
 * isn't lost on those paths.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { saveAdvertiserDraft } from '@/advertiser/profile/advertiserDraft';
import { LoadingModal } from '@/ui/controls/Loading';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { giveUpEvent } from '../giveUpEvent';
import { openKioskMenuEditor } from '../openKioskMenu';
import { PageHeader } from '../PageHeader';
import { useBoardPhotos } from './useBoardPhotos';

/**
 * `as const` keeps the entries as literal copy keys instead of plain strings. They double as React
 * keys in the list, so an entry may not appear twice.
 */
const FEATURES = [
  'RM_MINIHOMEPAGECREATE_12E2D6D5',
  'RM_MINIHOMEPAGECREATE_B0D20272',
  'RM_MINIHOMEPAGECREATE_6279169B',
] as const;

/** Where a merchant begins the page of their shop: with photos of its menu board, or with what there is of it. */
export default function MiniHomepageCreateScreen({ route }: ScreenProps<'MiniHomepageCreate'>) {
  // The screen can be opened without params; the empty object lets the calls below pass `back` on
  // without checking.
  const back = route.params ?? {};
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  // The hook gets the way back because the work it starts goes on beyond this screen's own
  // buttons; the screen itself calls its `pick`, `analyzeSavedImage` and `stop`.
  const photos = useBoardPhotos(back);
  // `shown` is the address of the photo in view, and '' means that there is none. `saved` only
  // picks the caption under it. `count` is the number of images being read: with 3 the modal names
  // 3 images, while with 1 or 0 it falls back to the general text.
  const { shown, saved, count } = photos;

  // The empty dependency list runs this once per mount, after the first render, so opening the
  // screen is enough to mark the homepage as started, whichever button follows. Nothing waits for
  // the write, so the buttons work meanwhile.
  useEffect(() => {
    void saveAdvertiserDraft({ step: 'HOMEPAGE', data: { homepageStarted: true } });
  }, []);

  // Kept as a function of its own because the header doesn't call it directly: it hands it to
  // `giveUpEvent`, which takes over from there.
  const leave = () => navigation.reset('Home');
  // The log line comes before the navigation and reads `from` out of the same options that the
  // next screen receives, so the two can't name different origins. `as const` keeps `from` and
  // `mode` as literals, not as any string.
  const openFunnel = () => {
    const options = { from: 'MiniHomepageCreate', mode: 'existing_advertiser_ai' } as const;
    console.log('[EVENT_FUNNEL_OPEN]', { from: options.from, isAdvertiser: true });
    navigation.reset('OneClickOnboarding', options);
  };

  // The content's bottom padding adds the safe area inset to the usual spacing, so the last button
  // can be scrolled clear of the system bar. The modal stands outside the scroll view, so its
  // place doesn't depend on how far the page is scrolled.
  return (
    <View style={styles.page}>
      <PageHeader
        title={t('KIOSK_STRIP_CREATE')}
        icon="close"
        leaveLabel="이벤트 등록 취소"
        onLeave={() => void giveUpEvent(leave)}
      />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xxl }]}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('RM_MINIHOMEPAGECREATE_6CFCD8DA')}
        </Text>
        <Text style={styles.text}>{t('RM_MINIHOMEPAGECREATE_0D6893E4')}</Text>
        {shown !== '' && (
          <View style={styles.photo}>
            <Picture
              source={{ uri: shown }}
              accessibilityLabel="메뉴판 사진"
              contentFit="contain"
              style={styles.picture}
            />
            <Text style={styles.caption}>
              {t(saved ? 'RM_MINIHOMEPAGECREATE_C5D94E34' : 'RM_MINIHOMEPAGECREATE_B141E5A1')}
            </Text>
          </View>
        )}
        <View style={styles.features}>
          {FEATURES.map((key) => (
            <Text key={key} style={styles.feature}>
              {t(key)}
            </Text>
          ))}
        </View>
        <PrimaryCTA
          icon="photo-camera"
          label={t('RM_MINIHOMEPAGECREATE_4920341E')}
          onPress={() => void photos.pick()}
        />
        {shown !== '' && (
          <PrimaryCTA
            secondary
            icon="auto-awesome"
            label={t('RM_MINIHOMEPAGECREATE_B0B30BA6')}
            onPress={() => void photos.analyzeSavedImage()}
          />
        )}
        <PrimaryCTA
          secondary
          icon="storefront"
          label={t('RM_MINIHOMEPAGECREATE_F2578814')}
          onPress={() => void openKioskMenuEditor(navigation, back)}
        />
        <PrimaryCTA secondary icon="campaign" label={t('RM_MINIHOMEPAGECREATE_83F145FD')} onPress={openFunnel} />
        <PrimaryCTA secondary icon="close" label={t('COMMON_CANCEL')} onPress={leave} />
      </ScrollView>
      <LoadingModal
        isVisible={photos.isReading}
        text={count > 1 ? `이미지 ${count}개를 순차적으로 인식 중입니다...` : t('RM_MINIHOMEPAGECREATE_B2B51A73')}
        onClose={photos.stop}
      />
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { ...listColumn, gap: spacing.md, padding: spacing.xl },
  title: { fontSize: 24, lineHeight: 34, fontWeight: '900', textAlign: 'center', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, textAlign: 'center', color: colors.secondary },
  photo: { alignItems: 'center', gap: spacing.sm },
  picture: { width: 200, height: 200, borderRadius: 16, backgroundColor: colors.neutralSurface },
  caption: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.successDark },
  features: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: spacing.sm,
    marginVertical: spacing.sm,
  },
  feature: {
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: radius.pill,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '700',
    color: colors.accent,
    backgroundColor: colors.brandSurface,
  },
});
