/*
 * Introduces an event with its shop, its range, a picture or video and a line on the product. On
 * mount it starts either the narration or, in the brief form, a short timer; whichever runs leads
 * to onPassed. The media area looks after its own failures, so a broken video or picture doesn't
 * hold up the step.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { withParticle } from '@/core/values/withParticle';
import type { EventPageModel } from '@/event/eventRecord';
import { VideoPlayer } from '@/platform/videoPlayer';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { PictureNote } from '@/ui/pictures/PictureNote';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { extractYouTubeId, pickVideoUrl, productLine, rangeWord } from './learningMedia';
import { introductionNarration } from './quizSpeech';
import { narrateLearning } from './quizTimers';

/** Before an election's own quiz, whose page has introduced the candidate already. */
const BRIEF_MS = 450;

interface IntroductionProps {
  event: EventPageModel;
  isPreview: boolean;
  /**
   * Shortens the stay to BRIEF_MS without narration; the text and media are rendered all the same.
   */
  isBrief: boolean;
  onPassed: () => void;
}

/** The event's video or picture with a few words, which are read out. Passes when they have been said. */
export function Introduction({ event, isPreview, isBrief, onPassed }: IntroductionProps) {
  const { businessName, title } = event;

  // Runs once per mount, so the event and onPassed of the first render are the ones used. With
  // them as dependencies, a parent that passes a new function on each render would start the
  // narration over.
  useEffect(() => {
    // What narrateLearning returns becomes the effect's cleanup.
    if (!isBrief) return narrateLearning(introductionNarration(event), onPassed);
    const timer = setTimeout(onPassed, BRIEF_MS);
    // Leaving early cancels the timer, so a closed sheet isn't moved on.
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <Text style={styles.title} accessibilityRole="header">
        이벤트 안내
      </Text>
      {isPreview && <Text style={styles.text}>미리보기 모드에서는 실제 포인트가 지급되지 않습니다.</Text>}
      <Text style={styles.heading}>매장·범위</Text>
      <Text style={styles.text}>
        {`${withParticle(businessName || '이 매장', '은/는')} ${rangeWord(event)} 단위로 ${title} 이벤트를 안내합니다.`}
      </Text>
      <EventMedia event={event} isPreview={isPreview} />
      <Text style={styles.heading}>상품 안내</Text>
      <Text style={styles.text}>{productLine(event)}</Text>
    </>
  );
}

/** The video appears over the picture as soon as it plays. */
function EventMedia({ event, isPreview }: { event: EventPageModel; isPreview: boolean }) {
  // Kept apart from the picture's flag: a failed video uncovers the picture, and a failed picture
  // leaves the video playing. Neither is reset, so a failed source isn't tried again while this
  // stays mounted.
  const [videoFailed, setVideoFailed] = useState(false);
  const [imageFailed, setImageFailed] = useState(false);
  const { height } = useWindowDimensions();
  // Previews show the picture even if the event has a video.
  const videoId = isPreview || videoFailed ? null : extractYouTubeId(pickVideoUrl(event));
  const image = imageFailed ? null : event.cover.address;
  // At most 240 high: a window of 500 gives 190, one of 800 would give 304 and is capped.
  return (
    <View style={[styles.media, { height: Math.round(Math.min(240, height * 0.38)) }]}>
      {image ? (
        <>
          <Picture
            source={{ uri: image }}
            contentFit="cover"
            onError={() => setImageFailed(true)}
            style={StyleSheet.absoluteFill}
          />
          <PictureNote text={event.cover.note} />
        </>
      ) : (
        <Picture source={require('@/assets/smallIcon.webp')} style={styles.icon} />
      )}
      {videoId && (
        <View style={StyleSheet.absoluteFill}>
          <VideoPlayer videoId={videoId} onError={() => setVideoFailed(true)} />
        </View>
      )}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * The media style hides its overflow so that picture and video, which fill it absolutely, are cut
 * to the rounded corners.
 */
const styles = StyleSheet.create({
  title: { fontSize: 22, fontWeight: '800', color: colors.ink },
  heading: { marginTop: 20, fontSize: 14, fontWeight: '800', color: color.coloredTextColor },
  text: { marginTop: 6, fontSize: 17, lineHeight: 27, color: colors.ink },
  icon: { width: 88, height: 88, borderRadius: 20 },
  media: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    marginTop: 18,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: colors.disabledSurface,
  },
});
