/*
 * Lets an advertiser describe an event in words, with a photo if wanted, has it written out, and
 * shows the result before it goes into the registration. `useEventGeneration` holds the idea, the
 * photo, the result and the progress, while the screen itself keeps just the chosen tab.
 * `generate` leads to a `result`; pressing the button below it hands that same object to `take`. A
 * question about the offer can open over the page, and its answer goes back to the hook.
 */
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tell } from '@/core/notice';
import { classifyEventType } from '@/event/eventType';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { OfferQuestion } from '@/eventForm/offer/OfferQuestion';
import { tellOffer } from '@/eventForm/offer/offerOf';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { sheetStyles } from '@/eventForm/styles/sheetStyles';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LoadingModal } from '@/ui/controls/Loading';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { WorkflowHeader } from '@/ui/workflow/WorkflowHeader';
import { PillTabs } from '@/ui/workspaceKit/PillTabs';
import { EventTypeNote } from './EventTypeNote';
import { GeneratedEventCard } from './GeneratedEventCard';
import { useEventGeneration } from './useEventGeneration';

/**
 * The keys are the names of the tabs in the code, and `keyof typeof TABS` limits the state to
 * them. The labels are looked up once, when the module loads.
 */
const TABS = {
  text: t('RM_AIEVENTGENERATESCREEN_B2B2EFA7'),
  image: t('RM_AIEVENTGENERATESCREEN_277EB50C'),
  voice: t('RM_AIEVENTGENERATESCREEN_0FE8BA48'),
};

/** Has an event written from an idea, and takes it into the registration once its advertiser has read it. */
export default function AIEventGenerateScreen() {
  const navigation = useNavigation();
  // The page reaches under the system bars, so both insets are added by hand. A bottom inset of 34
  // leaves 34 + 24 = 58 below the last button.
  const { top, bottom } = useSafeAreaInsets();
  const [tab, setTab] = useState<keyof typeof TABS>('text');
  const generation = useEventGeneration();
  const { idea, photo, question, result, isGenerating, isTaking, isEmpty } = generation;

  // Shared by the image tab and the button that adds a photo. From that button the tab follows
  // only once a photo has been picked, so that otherwise the shown tab stays.
  const pickPhoto = async () => {
    if (await generation.pickPhoto()) setTab('image');
  };
  const showTab = (chosen: keyof typeof TABS) => {
    // Returns before `setTab`: the voice tab gives a notice and is never shown as chosen.
    if (chosen === 'voice') return void tell('준비 중', '음성 입력 기능은 곧 추가될 예정입니다.');
    setTab(chosen);
    // The tab has moved before the picker opens, so it stays on the image whatever comes of the
    // picking.
    if (chosen === 'image') void pickPhoto();
  };

  // Stops a second run while one is going on, and a run without anything to write from. It sets
  // both `disabled` and the look of the button, which therefore can't drift apart.
  const isInactive = isGenerating || isEmpty;
  // The note on the type is a guess from the idea alone, and shows while the idea isn't blank and
  // no result has a type. After that the card tells what the event is, so the two don't contradict
  // each other. The offer is repeated above the button that takes the event, except for community
  // news, which sells nothing.
  return (
    <AboveKeyboard style={[pageStyles.screen, { paddingTop: top }]}>
      <WorkflowHeader
        title={t('RM_AIEVENTGENERATESCREEN_JSX_1D640397')}
        left={
          <HighlightPressable
            accessibilityLabel="뒤로 가기"
            opacity={0.5}
            style={styles.back}
            onPress={navigation.leave}
          >
            <Icon name="arrow-back" size={24} color={colors.ink} />
          </HighlightPressable>
        }
      />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[pageStyles.column, { paddingBottom: bottom + 24 }]}
      >
        <View style={styles.tabs}>
          <PillTabs labels={TABS} shown={tab} onShow={showTab} />
        </View>
        <View style={[pageStyles.card, styles.card]}>
          <StepTextField
            multiline
            numberOfLines={4}
            label={t('RM_AIEVENTGENERATESCREEN_JSX_0C0808EC')}
            placeholder={t('RM_AIEVENTGENERATESCREEN_DB99121E')}
            value={idea}
            onChangeText={generation.setIdea}
          />
          {photo ? (
            <View style={styles.photoRow}>
              <Picture
                accessibilityLabel="선택한 이미지"
                source={{ uri: photo.uri }}
                contentFit="cover"
                style={styles.photo}
              />
              <HighlightPressable opacity={0.6} style={styles.plain} onPress={generation.removePhoto}>
                <Text style={styles.plainText}>{t('RM_AIEVENTGENERATESCREEN_JSX_6004FCE2')}</Text>
              </HighlightPressable>
            </View>
          ) : (
            <HighlightPressable opacity={0.7} style={[pageStyles.trigger, styles.add]} onPress={() => void pickPhoto()}>
              <Text style={pageStyles.triggerText}>{t('RM_AIEVENTGENERATESCREEN_JSX_C67D2F49')}</Text>
            </HighlightPressable>
          )}
        </View>
        {idea.trim() !== '' && !result?.type && <EventTypeNote type={classifyEventType({ title: idea })} />}
        <HighlightPressable
          accessibilityLabel={t('RM_AIEVENTGENERATESCREEN_JSX_6F3D8F20')}
          disabled={isInactive}
          opacity={0.7}
          style={[sheetStyles.button, isInactive && sheetStyles.buttonInactive]}
          onPress={generation.generate}
        >
          {isGenerating ? (
            <ActivityIndicator color={QUILLORA_TOKENS.colors.secondary} />
          ) : (
            <Text style={[sheetStyles.buttonText, isInactive && sheetStyles.buttonTextInactive]}>
              {t('RM_AIEVENTGENERATESCREEN_JSX_6F3D8F20')}
            </Text>
          )}
        </HighlightPressable>
        {result && (
          <>
            <GeneratedEventCard {...result} />
            {!result.communityType && <Text style={styles.offer}>{tellOffer(result.event.offer)}</Text>}
            <HighlightPressable opacity={0.7} style={sheetStyles.button} onPress={() => void generation.take(result)}>
              <Text style={sheetStyles.buttonText}>{t('RM_AIEVENTGENERATESCREEN_JSX_19BD8D0E')}</Text>
            </HighlightPressable>
            <HighlightPressable opacity={0.6} style={styles.plain} onPress={generation.generate}>
              <Text style={styles.plainText}>{t('RM_AIEVENTGENERATESCREEN_JSX_75F23D51')}</Text>
            </HighlightPressable>
          </>
        )}
      </ScrollView>
      <OfferQuestion question={question} onAnswer={generation.answer} onClose={generation.closeQuestion} />
      <LoadingModal isVisible={isTaking} text="로딩 중" />
    </AboveKeyboard>
  );
}

/**
 * Stands below the component, which reads `colors` only when it renders, after the module has
 * loaded. It must stay above `styles`, which needs `layout` at once.
 */
const { colors, layout } = QUILLORA_TOKENS;

/**
 * `back` and `plain` take their smallest size from `layout.touchTarget`, so that an icon or a
 * short text is still easy to hit.
 */
const styles = StyleSheet.create({
  back: { width: layout.touchTarget, height: layout.touchTarget, justifyContent: 'center' },
  /** They keep a distance of their own from the edges of a page. */
  tabs: { marginTop: -12, marginHorizontal: -20 },
  card: { gap: 12 },
  add: { justifyContent: 'center' },
  photoRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  photo: { width: 96, height: 96, borderRadius: 12 },
  /** What counts, right above the button that agrees to it. */
  offer: { fontSize: 15, lineHeight: 22, fontWeight: '700', textAlign: 'center', color: colors.ink },
  plain: { minHeight: layout.touchTarget, justifyContent: 'center', paddingHorizontal: 12 },
  plainText: { fontSize: 15, lineHeight: 22, fontWeight: '700', textAlign: 'center', color: colors.secondary },
});
