import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { INTRODUCED_EVENT } from '@/core/config/flags';
import { toast } from '@/core/notice';
import { hasPlace } from '@/event/eventPlace';
import type { EventPageModel } from '@/event/eventRecord';
import { FavorButton } from '@/event/FavorButton';
import { openVisitDirections } from '@/location/visitTarget';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import type { ScreenProps } from '@/ui/navigation/route';
import { SimpleImageCarousel } from '@/ui/pictures/ImageCarousel';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { isRehearsal } from '../eventCta';
import { QuizBottomModal } from '../quizSheet/QuizBottomModal';
import { RewardBenefitCard } from '../RewardBenefitCard';
import { RewardDetailActionRow } from '../RewardDetailActionRow';
import { useVisitInView } from '../useVisitInView';
import { CandidateSections } from './CandidateSections';
import { EventBottomBar } from './EventBottomBar';
import { DetailSection, EmailSection, LinksSection, ProductSection, TitleSection } from './EventSections';
import { EventTopBar } from './EventTopBar';
import { OpeningEvent } from './OpeningEvent';
import { ChatButton, IntroductionButton, ReviewNotice, StaleNotice } from './PageNotices';
import { PracticeNotice, PractisedCandidate, PreviewContact, PreviewPanel } from './PreviewParts';
import { type EventPageParams, readPageParams } from './pageParams';
import { quizSheetProps } from './quizSheetProps';
import { Section } from './Section';
import { shareEvent } from './shareEvent';
import { type EventLoad, useEventLoad } from './useEventLoad';
import { usePageSize } from './usePageSize';
import { useParticipation } from './useParticipation';
import { useScrollProgress } from './useScrollProgress';
import { HoursSection, LocationSection } from './VisitSections';

export default function EventPageScreen({ route }: ScreenProps<'EventPage'>) {
  const page = readPageParams(route.params);
  // Another event on the same page starts from nothing.
  return <EventPage key={String(page.rmId)} page={page} />;
}

function EventPage({ page }: { page: EventPageParams }) {
  const load = useEventLoad(page);
  return load.event ? <LoadedEvent page={page} load={load} event={load.event} /> : <OpeningEvent page={page} />;
}

function LoadedEvent({ page, load, event }: { page: EventPageParams; load: EventLoad; event: EventPageModel }) {
  const { rmId, isPreview, isPractice } = page;
  const memberId = useAtomValue(idState);
  const { width, pictureHeight } = usePageSize(event);
  const { isScrollEnd, isPastPicture, costlyPart, isCostlyPartNear, scroll } = useScrollProgress(
    load.reading,
    pictureHeight,
  );
  const sheetRef = useRef<BottomSheetHandle>(null);
  const participation = useParticipation(page, load, event, isScrollEnd, sheetRef);
  const { facts, visit, target, sheet } = participation;
  const isRehearsed = isRehearsal(facts);
  const isCandidatesPreview = facts.isPreview && !isRehearsed;
  /** Before they send it, owners see what their customers will see. */
  const isAsCustomersSee = !isPreview || isRehearsed;

  const scroller = useVisitInView(facts.isVisitFlow && visit.status === 'in_progress');

  const openDirections = hasPlace(event) ? () => openVisitDirections(target) : undefined;
  const isChatOpen = event.isInquireChat || event.hasChatbot;
  const leadsToChat = participation.button.action === 'openChat';
  const openChat = rmId === null ? () => toast('유권자가 이 버튼으로 질문해요.') : participation.openChat;
  const topBar = (
    <EventTopBar
      isOverPicture={isAsCustomersSee && !isPastPicture}
      onCall={event.isInquirePhone ? participation.call : undefined}
      title={isRehearsed ? '고객 화면 미리보기' : ''}
      onShare={rmId !== null && !isPreview ? () => shareEvent(rmId, event.title) : undefined}
    />
  );

  return (
    <View style={styles.window}>
      <View style={[styles.page, { width }]}>
        {event.isMyAd && <ReviewNotice review={event.review} />}
        <View style={styles.body}>
          {!isAsCustomersSee && topBar}
          <ScrollView ref={scroller} {...scroll} contentContainerStyle={styles.content}>
            <SimpleImageCarousel
              images={event.pictures}
              notes={event.pictureNotes}
              changedAt={event.mediaChangedAt}
              width={width}
              height={pictureHeight}
            />
            {load.isStale && <StaleNotice />}
            {isPractice && <PracticeNotice />}
            {page.electionCandidate && <PractisedCandidate candidate={page.electionCandidate} />}
            {event.candidacy && !isRehearsed && (
              <CandidateSections event={event} candidacy={event.candidacy} rmId={rmId} />
            )}
            {!event.candidacy && isAsCustomersSee && (
              <>
                <TitleSection event={event} rmId={rmId} />
                <ProductSection event={event} isOver={facts.isOver} />
                <DetailSection event={event} />
              </>
            )}
            <LinksSection event={event} />
            <View ref={costlyPart}>
              <LocationSection
                event={event}
                isMapNear={isCostlyPartNear}
                onDirections={isPractice ? undefined : openDirections}
              />
            </View>
            <HoursSection event={event} />
            {event.email !== '' && <EmailSection address={event.email} />}
            {isRehearsed && <PreviewContact event={event} />}
            {!isPreview && rmId !== null && String(rmId) === INTRODUCED_EVENT && (
              <IntroductionButton onPress={participation.introduce} />
            )}
            {participation.isRewardVisible && (
              <Section gap={16}>
                <RewardDetailActionRow
                  onPhone={event.isInquirePhone && event.phoneNumber ? participation.call : undefined}
                  onDirections={openDirections}
                  onChat={isChatOpen && !event.isMyAd ? openChat : undefined}
                />
                <RewardBenefitCard {...visit} rewardConfig={event.reward} showParticipateButton={false} />
              </Section>
            )}
          </ScrollView>
          {isAsCustomersSee && <View style={styles.overlay}>{topBar}</View>}
        </View>
        <EventBottomBar button={participation.button} isLowest={!facts.isPreview} onPress={participation.press}>
          {rmId !== null && !isPreview && !isPractice && (
            <FavorButton rmId={rmId} isFavor={event.isFavor === true} onChange={load.showFavor} showLabel />
          )}
          {/* Not for the event's own advertiser, who would write to themselves. */}
          {isChatOpen && !leadsToChat && ((rmId !== null && !event.isMyAd) || isCandidatesPreview) && (
            <ChatButton hasChatbot={event.hasChatbot} onPress={openChat} />
          )}
        </EventBottomBar>
        {facts.isPreview && <PreviewPanel params={page.params} onReturn={participation.returnToRegistration} />}
      </View>
      <BottomSheet ref={sheetRef} onDismiss={sheet.refresh}>
        <QuizBottomModal
          {...quizSheetProps(page, event, isRehearsed)}
          isSheetOpen
          myId={memberId}
          bottomSheetModalRef={sheetRef}
          introductionOnly={sheet.introductionOnly}
          electionFixedQuiz={sheet.fixedQuiz}
          onAnswered={sheet.refresh}
          setIsRecvPoint={sheet.onReceived}
        />
      </BottomSheet>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', backgroundColor: colors.disabledSurface },
  page: { flex: 1, backgroundColor: colors.surface },
  body: { flex: 1 },
  content: { paddingBottom: 24 },
  overlay: { position: 'absolute', top: 0, left: 0, right: 0 },
});
