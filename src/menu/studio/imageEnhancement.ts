/*
 * Asks the server to enhance or rate a photo and shapes its loose answer into fixed result types.
 * Both calls take the same path: make the photo's address fit to send, call, check the answer,
 * then read it field by field with a default for what is missing. Errors on that path are caught
 * and become a result with `fallback` set, so callers check that flag instead of catching. The
 * batch relies on this when it runs several enhancements side by side.
 */
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { whileOpen } from '@/core/http/session';
import { messageOf } from '@/core/values/messageOf';
import { firstPresent, readFlag, readList, readNumber, readRecord, readText } from '@/core/values/read';
import { wait } from '@/core/wait';
import type { EnhancementOptions } from '@/core/wire/rest/imageStudio';
import { addressForServer } from './addressForServer';

/**
 * The caller's options are laid over these, so a call needs to name just what differs. Background
 * cleanup has to be asked for.
 */
const USUAL: EnhancementOptions = {
  brightness: true,
  contrast: true,
  denoising: true,
  sharpening: true,
  straightening: true,
  backgroundCleanup: false,
  whiteBalance: true,
  quality: 'high',
};

interface Fallback {
  /** Set when the server made nothing of the photo; `error` says why. */
  fallback?: true;
  error?: string;
}

export interface ImageEnhancementResult extends Fallback {
  originalUri: string;
  /** Missing when the server said yes and sent no picture. */
  enhancedUri?: string;
  /** What was done, as the server names it. */
  enhancements: unknown;
  /**
   * 0 marks a fallback: a successful answer without a confidence, or with 0, gets 0.8.
   */
  confidence: number;
  /** Milliseconds. */
  processingTime: number;
  improvements: unknown;
  beforeAfter: Partial<Record<'brightness' | 'contrast' | 'sharpness' | 'noise', number>>;
}

/** From 0 to 1, more is better; of noise, more is worse. */
export interface ImageQuality {
  overall: number;
  brightness: number;
  contrast: number;
  sharpness: number;
  noise: number;
}

export interface ImageQualityAnalysis extends Fallback {
  /**
   * 0 by 0 when the server didn't tell or the call failed, so check before dividing by them.
   */
  dimensions: { width: number; height: number };
  fileSize: number;
  format: string;
  colorProfile: string;
  quality: ImageQuality;
  recommendations: unknown[];
  needsEnhancement: boolean;
  /**
   * As with enhancement, 0 belongs to the fallback; an answer without a usable value gets 0.7.
   */
  confidence: number;
}

/**
 * Turns a missing or unreadable number into 0, so the results hold no undefined or NaN scores.
 */
const score = (row: unknown, name: string) => readNumber(row, name) || 0;

/** Never fails: without an answer the photo stays as it is, marked as a fallback. */
export async function enhanceImage(
  uri: string,
  options: Partial<EnhancementOptions> = {},
): Promise<ImageEnhancementResult> {
  const enhancements = { ...USUAL, ...options };
  // Preparing the photo sits inside the `try` as well: a local file that can't be read ends as a
  // fallback, just like a refusal by the server.
  try {
    const body = {
      imageUri: await addressForServer(uri),
      enhancements,
      outputFormat: 'jpg',
      outputQuality: 0.9,
    } as const;
    const answer = saidOrFail(
      await callServer('ai/image/enhance', body, { tellsLoss: true, timeoutMs: 30_000 }),
      'unknown',
    );
    // An answer without a picture still counts as a success: `enhancedUri` is then undefined and
    // `fallback` unset, so callers have to check both.
    return {
      originalUri: uri,
      enhancedUri: readText(answer, 'enhancedImageUrl') || undefined,
      enhancements: firstPresent(answer, 'appliedEnhancements') ?? enhancements,
      confidence: readNumber(answer, 'confidence') || 0.8,
      processingTime: score(answer, 'processingTimeMs'),
      improvements: firstPresent(answer, 'improvements') ?? {},
      beforeAfter: {
        brightness: score(answer, 'brightnessImprovement'),
        contrast: score(answer, 'contrastImprovement'),
        sharpness: score(answer, 'sharpnessImprovement'),
        noise: score(answer, 'noiseReduction'),
      },
    };
  } catch (failure) {
    const error = messageOf(failure);
    console.warn('[enhanceImage] AI 보정 실패:', error);
    const nothing = { confidence: 0, processingTime: 0, improvements: {}, beforeAfter: {} };
    // `enhancedUri` is the original photo, so a caller can show it without a special case.
    // `enhancements` holds the bare options of the caller here, not the merged set.
    return { originalUri: uri, enhancedUri: uri, enhancements: options, ...nothing, error, fallback: true };
  }
}

/** Never fails: a photo that couldn't be rated counts as middling, marked as a fallback. */
export async function analyzeImageMetadata(uri: string): Promise<ImageQualityAnalysis> {
  try {
    const body = { imageUri: await addressForServer(uri) };
    const answer = saidOrFail(
      await callServer('ai/image/analyze', body, { tellsLoss: true, timeoutMs: 15_000 }),
      'unknown',
    );
    // Read as a record of its own first, so that `score` can give 0 for each side if the server
    // sent none.
    const dimensions = readRecord(answer, 'dimensions');
    return {
      dimensions: { width: score(dimensions, 'width'), height: score(dimensions, 'height') },
      fileSize: score(answer, 'fileSize'),
      format: readText(answer, 'format') || 'unknown',
      colorProfile: readText(answer, 'colorProfile') || 'sRGB',
      quality: {
        overall: score(answer, 'qualityScore'),
        brightness: score(answer, 'brightnessScore'),
        contrast: score(answer, 'contrastScore'),
        sharpness: score(answer, 'sharpnessScore'),
        noise: score(answer, 'noiseScore'),
      },
      recommendations: readList(answer, 'recommendations'),
      needsEnhancement: readFlag(answer, 'needsEnhancement'),
      confidence: readNumber(answer, 'confidence') || 0.7,
    };
  } catch (failure) {
    const error = messageOf(failure);
    console.warn('[analyzeImageMetadata] 분석 실패:', error);
    // The scores are a neutral 0.5 rather than 0, which would read as a very bad photo, and
    // `needsEnhancement` stays false because nothing was learned about it.
    return {
      dimensions: { width: 0, height: 0 },
      fileSize: 0,
      format: 'unknown',
      colorProfile: 'sRGB',
      quality: { overall: 0.5, brightness: 0.5, contrast: 0.5, sharpness: 0.5, noise: 0.5 },
      recommendations: [],
      needsEnhancement: false,
      confidence: 0,
      error,
      fallback: true,
    };
  }
}

const AT_ONCE = 3;
const PAUSE_MS = 1000;

/** One result for each photo, in their order. The server gets a breath between the groups. */
export async function enhanceImagesBatch(
  uris: readonly string[],
  options?: Partial<EnhancementOptions>,
): Promise<ImageEnhancementResult[]> {
  if (uris.length === 0) return [];
  console.log('[enhanceImagesBatch] 배치 보정 시작', uris.length);
  const results: ImageEnhancementResult[] = [];
  // The number of results doubles as the index of the next photo, so each round has to add one
  // result per photo. Seven photos go out as 0 to 2, 3 to 5 and 6, with two pauses between them.
  while (results.length < uris.length) {
    // Skipped before the first group, so up to three photos go out without a pause.
    if (results.length > 0) await whileOpen(wait(PAUSE_MS));
    const group = uris.slice(results.length, results.length + AT_ONCE);
    // `Promise.all` returns results in the order of the group, whichever finishes first. It would
    // reject as a whole on one error, but `enhanceImage` turns its errors into fallbacks.
    results.push(...(await Promise.all(group.map((uri) => enhanceImage(uri, options)))));
  }
  // Counted by the flag, because a failed photo has an `enhancedUri` too.
  const success = results.filter(({ fallback }) => !fallback).length;
  const total = results.length;
  console.log('[enhanceImagesBatch] 배치 보정 완료', { total, success, failed: total - success });
  return results;
}
