/*
 * Shows the advertising guide as a bottom sheet whose texts, clip and button depend on whether the
 * visitor is already an advertiser. The route's parameter decides that, not the stored member
 * state, so whoever opens the guide has to pass it. The sheet is presented once after mounting,
 * and dismissing it leaves the route. Going on replaces the route instead. The video at the end
 * begins with the online one where an id is configured and falls back to a bundled clip.
 */
import { Fragment, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ADVERTISER_VIDEO } from '@/core/config/company';
import { ClipPlayer } from '@/platform/clipPlayer';
import { VideoPlayer } from '@/platform/videoPlayer';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { BulletText } from '@/ui/controls/BulletText';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { CandidateLine } from '../CandidateLine';
import { GUIDE_CLIPS } from './guideClips';

/**
 * The order is the order on the screen: the numbers come from the position in this list. The
 * entries also serve as React keys, so none may appear twice.
 */
const FLOW = [
  'RM_ADVERTISERGUIDE_90080AD5',
  'RM_ADVERTISERGUIDE_7BE0BB6B',
  'RM_ADVERTISERAGENT_51C77E58',
  'RM_ADVERTISERGUIDE_2124965D',
] as const;

/** How advertising works. Leads a member to becoming an advertiser, and whoever is one to their next event. */
export default function AdvertiserGuideScreen({ route }: ScreenProps<'AdvertiserGuide'>) {
  const navigation = useNavigation();
  // Compared with true so that missing parameters, or any other value, lead to the guide for
  // newcomers.
  const isAdvertiser = route.params?.isAdvertiser === true;
  // Both ways use replace, so the guide makes room for the next screen instead of staying beneath
  // it. An advertiser goes to the onboarding in its mode for existing advertisers, anybody else to
  // the terms first.
  const goOn = () =>
    isAdvertiser
      ? navigation.replace('OneClickOnboarding', { from: 'advertiser_guide', mode: 'existing_advertiser_ai' })
      : navigation.replace('AdvertiserRegistAcceptTerms');
  // The sheet is opened through its handle and not by a prop, which is why the screen keeps a ref
  // to it.
  const sheet = useRef<BottomSheetHandle>(null);
  // Runs after the first render, when the ref is filled. The empty dependency list keeps later
  // renders from presenting the sheet again.
  useEffect(() => sheet.current?.present(), []);
  // onDismiss leaves the route because the sheet is all that this screen draws; without it the
  // route would stay open with nothing on it. The link for candidates and the closing text are for
  // newcomers only. In the flow an arrow precedes each step but the first, so four steps get three
  // arrows.
  return (
    <BottomSheet
      ref={sheet}
      onDismiss={navigation.leave}
      footer={
        <View style={styles.footer}>
          <PrimaryCTA label={isAdvertiser ? '이벤트 등록 신청' : t('RM_ADVERTISERGUIDE_JSX_E5F6E99F')} onPress={goOn} />
        </View>
      }
    >
      <View style={styles.content}>
        <Text role="heading" style={styles.title}>
          {isAdvertiser ? '이벤트 광고,\n이렇게 운영해요' : t('RM_ADVERTISERGUIDE_40D51960')}
        </Text>
        {!isAdvertiser && <CandidateLine onPress={() => navigation.replace('ElectionList')} />}
        <View style={[styles.box, styles.offer]}>
          <Text style={styles.strong}>{t('RM_ADVERTISERGUIDE_JSX_FE57A2AA')}</Text>
          <Text style={styles.text}>{t('RM_ADVERTISERGUIDE_JSX_AF9E0803')}</Text>
          <Text style={styles.text}>{t('RM_ADVERTISERGUIDE_JSX_3B35398A')}</Text>
        </View>
        <View style={[styles.box, styles.summary]}>
          <Text style={styles.strong}>{t('RM_ADVERTISERGUIDE_JSX_5E72B715')}</Text>
          <BulletText style={styles.text} text={t('RM_ADVERTISERGUIDE_JSX_8BF6911E')} />
          <BulletText style={styles.text} text={t('RM_ADVERTISERGUIDE_JSX_6084B2CB')} />
          <BulletText style={styles.text} text={t('RM_ADVERTISERGUIDE_JSX_DED42D93')} />
        </View>
        <View style={[styles.box, styles.flow]}>
          <Text style={styles.strong}>{t('RM_ADVERTISERGUIDE_18CF0E68')}</Text>
          <View style={styles.steps}>
            {FLOW.map((key, place) => (
              <Fragment key={key}>
                {place > 0 && <Text style={styles.arrow}>→</Text>}
                <View style={styles.step}>
                  <Text style={styles.number}>{place + 1}</Text>
                  <Text style={styles.stepText}>{t(key)}</Text>
                </View>
              </Fragment>
            ))}
          </View>
          <Text style={styles.badge}>{t('RM_ADVERTISERGUIDE_F6645FF4')}</Text>
        </View>
        {!isAdvertiser && <Text style={styles.text}>{t('RM_ADVERTISERGUIDE_JSX_59E6D101')}</Text>}
        <View style={styles.video}>
          <Video clip={isAdvertiser ? GUIDE_CLIPS.event : GUIDE_CLIPS.advertiser} />
        </View>
      </View>
    </BottomSheet>
  );
}

/** The operator's video; the app's own clip where there is none or it can't be reached. */
function Video({ clip }: { clip: number }) {
  // Goes from true to false at most once. After an error the clip stays until the component is
  // mounted anew, so a failing connection can't make the two players alternate.
  const [isOnline, setIsOnline] = useState(ADVERTISER_VIDEO !== '');
  return isOnline ? (
    <VideoPlayer waits videoId={ADVERTISER_VIDEO} onError={() => setIsOnline(false)} />
  ) : (
    <ClipPlayer clip={clip} onError={() => {}} />
  );
}

/**
 * Has to stand above the styles, which read these values as soon as the module loads.
 */
const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The steps share the row equally through flex, whatever the length of their texts. The video's
 * box gets its height from the 16:9 ratio, so the layout doesn't depend on the player's content,
 * and its hidden overflow cuts the player to the rounded corners.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingBottom: spacing.lg },
  footer: { paddingVertical: spacing.md, paddingHorizontal: spacing.xl },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  box: { gap: 6, padding: spacing.lg, borderRadius: 16 },
  offer: { backgroundColor: colors.brandSurface },
  summary: { backgroundColor: colors.successSurface },
  flow: { alignItems: 'center', gap: spacing.md, backgroundColor: colors.aiSurface },
  strong: { fontSize: 15, lineHeight: 22, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  steps: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  step: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 6,
    borderRadius: 10,
    backgroundColor: colors.surface,
  },
  number: { fontSize: 12, lineHeight: 17, fontWeight: '800', color: '#6D4BD1' },
  stepText: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: colors.ink },
  arrow: { fontSize: 13, color: '#6D4BD1' },
  badge: {
    paddingVertical: 6,
    paddingHorizontal: spacing.md,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 19,
    fontWeight: '700',
    color: colors.successDark,
    backgroundColor: colors.surface,
  },
  video: { width: '100%', aspectRatio: 16 / 9, borderRadius: 12, overflow: 'hidden', backgroundColor: '#000' },
});
