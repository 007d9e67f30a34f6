/*
 * Drives the playback of a story. While it plays, an interval passes the time that really went by
 * to `tick`, which gives the next run state, and the narration is spoken beside it. Whether the
 * voice is still to be heard goes into each tick. Clock and voice both stop as soon as the story
 * is inactive, not in front, paused or over.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { useIsInFront } from '@/core/useIsInFront';
import { pictureArrived, STORY_START, tick } from './storyClock';
import type { AdvertisementStory } from './storyModel';

const TICK_MS = 150;

/** Says the text from its beginning whenever it is switched on. Answers whether the voice is still to be waited for. */
function useNarration(isOn: boolean, key: string, text: string): boolean {
  // Holds the key of the text that ended last, so the next scene's key counts as unheard without a
  // reset.
  const [heard, setHeard] = useState('');
  useEffect(() => {
    if (!isOn || !text) return;
    // Cleared before the speech is stopped, or the end reported by that stop would mark a paused
    // text as heard.
    let isWanted = true;
    const end = () => {
      if (isWanted) setHeard(key);
    };
    const callbacks = { onDone: end, onStopped: end, onError: end };
    speakNaturalKorean(text, { rate: 0.95, pitch: 1, ...callbacks }).catch(end);
    return () => {
      isWanted = false;
      void stopNaturalKoreanSpeech();
    };
  }, [isOn, key, text]);
  return isOn && text !== '' && heard !== key;
}

/** Plays a story once: its clock, its voice and the member's pauses. */
export function useStoryRun(story: AdvertisementStory, isActive: boolean, isVoiceOn: boolean) {
  const [run, setRun] = useState(STORY_START);
  const [isPaused, setIsPaused] = useState(false);
  const isInFront = useIsInFront();
  const isPlaying = isActive && isInFront && !isPaused && !run.isOver;

  const scene = story.scenes[run.scene];
  const narration = story.continuousNarrationText || scene?.narrationText || '';
  const narrationKey = story.continuousNarrationText ? 'continuous' : `${run.scene}`;
  const isNarrating = useNarration(isPlaying && isVoiceOn, narrationKey, narration);

  // Reads the latest `story` and `isNarrating`, so the interval needn't restart when they change.
  const move = useEffectEvent((passedMs: number) => setRun((now) => tick(now, story, passedMs, isNarrating)));
  useEffect(() => {
    if (!isPlaying) return;
    // Set anew on each resume, which keeps paused time out of the story.
    let last = Date.now();
    const timer = setInterval(() => {
      const now = Date.now();
      move(now - last);
      last = now;
    }, TICK_MS);
    return () => clearInterval(timer);
  }, [isPlaying]);

  return {
    run,
    narration,
    isPlaying,
    isPaused,
    isInFront,
    togglePause: () => setIsPaused((paused) => !paused),
    // The first answer recorded for a place stays.
    setPicture: (place: number, picture: 'shown' | 'broken') =>
      setRun((now) => (now.pictures[place] ? now : pictureArrived(now, place, picture))),
  };
}
