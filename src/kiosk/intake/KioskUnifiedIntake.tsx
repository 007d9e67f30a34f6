/*
 * Runs the whole intake on one page, from choosing a source to handing the finished board over to
 * an event. What it shows is derived from the shared `intakeState` atom, while the props supply
 * the work that reaches outside, such as reading a source or saving a draft. A tap passes one of
 * these functions to a helper, and the page renders again once the atom has changed. Besides taps,
 * effects open and close the intake, keep edits, report the step and have missing menu pictures
 * prepared.
 */
import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { passLockDuring } from '@/core/passLockDuring';
import type { MemberId } from '@/core/records/member';
import { documentPicker } from '@/platform/documentPicker';
import { watchForeground } from '@/platform/foreground';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { BoardReview } from './BoardReview';
import {
  checkOwner,
  DRAFT_ONLY,
  type OpenEvent,
  type ReadPhotos,
  type ReadSource,
  readFile,
  readSite,
  readSiteAgain,
  repairNames,
  type SourceResult,
} from './boardSources';
import { EventHandOver } from './EventHandOver';
import { fillMenuImage, nextToFill, type PrepareMenuImage } from './fillBoardImages';
import { changeIntake, intakeState } from './intakeState';
import { normalizeKioskIntake } from './kioskIntakeSource';
import { kioskStepCopy } from './kioskStepCopy';
import { OutcomeMessage } from './OutcomeMessage';
import { closeIntake, type LoadDraft, openIntake } from './openIntake';
import { SourceChoice } from './SourceChoice';
import { keepEdits, type SaveDraft } from './saveBoard';

/**
 * Used both to limit the picker and to label what was picked, so the two can't disagree.
 */
const PDF = 'application/pdf';
/** In milliseconds. */
const PAUSE = 1000;

interface KioskUnifiedIntakeProps {
  /**
   * Handed to `openIntake` as it is, null included. A change of owner closes the intake and opens
   * it anew.
   */
  ownerId: MemberId | null;
  onCamera: ReadPhotos;
  onPhotos: ReadPhotos;
  /**
   * Not called on a tap alone: `repairNames` gets it too, right after the intake has opened.
   */
  onDomain: ReadSource;
  onPdf: ReadSource;
  /**
   * Shared by the picture filling, the review and the hand-over to an event.
   */
  onSaveDraft: SaveDraft;
  onLoadDraft: LoadDraft;
  /** Absent where no server makes pictures. */
  onPrepareMenuImage?: PrepareMenuImage;
  onRecoverAdvertiser: () => Promise<{ message: string }>;
  /**
   * This and `onCompanyDraft` are offered at step 5 only, where `EventHandOver` picks one of them
   * by the draft's source domain.
   */
  onPhotoEventDraft: OpenEvent;
  onCompanyDraft: OpenEvent;
  /** The page has to be scrolled so far to show what came of a source. */
  onHidden: (distance: number) => void;
  /** Told the step that shows, from 1 to 5. */
  onProgress: (step: number) => void;
  /** Both begin with nothing, instead of the board that the merchant was last busy with. */
  startsNew?: boolean;
  startNewDomainSample?: boolean;
}

/**
 * Resolves to undefined when no file was picked, so that `onPdf` is never called without one.
 */
async function readPdf(read: ReadSource): Promise<SourceResult> {
  const file = await passLockDuring(() => documentPicker.pick(PDF));
  // `mimeType` comes after the spread on purpose: it replaces whatever type the picker may have
  // reported.
  return file ? read(normalizeKioskIntake({ type: 'pdf', assets: [{ ...file, mimeType: PDF }] })) : undefined;
}

/** Turns a photo, a web site or a flyer into an order board, which its merchant looks through in three steps. */
export function KioskUnifiedIntake(props: KioskUnifiedIntakeProps) {
  const { ownerId, onDomain, onSaveDraft, onPrepareMenuImage, onProgress } = props;
  const isNew = props.startsNew === true || props.startNewDomainSample === true;
  const intake = useAtomValue(intakeState);
  const { address, isBusy, isLoading, hasFailedToLoad, message } = intake;
  // A board that is away stays in the state but counts as absent here, so the page goes back to
  // choosing a source without losing it.
  const draft = intake.isAway ? null : intake.draft;
  // The stored step counts only while a board shows. With a stored step of 4 and the board away,
  // this gives 1, or 2 while something is being read.
  const step = draft ? intake.step : isBusy ? 2 : 1;

  // An effect event sees the latest props, so new callbacks from the parent don't open the intake
  // again. The retry button of a failed load calls it too.
  const open = useEffectEvent(async () => {
    await openIntake(ownerId, props.onLoadDraft, isNew);
    // Has to wait for `openIntake`: before that, the state needn't hold the board whose names are
    // to be repaired.
    await repairNames(onDomain);
  });
  useEffect(() => {
    void open();
    // Runs when the page goes away, and also before the intake is reopened for another owner or a
    // changed `isNew`.
    return closeIntake;
  }, [ownerId, isNew]);

  // Keeps a new `onProgress` function from being told the same step again; the effect below
  // follows the step alone.
  const tellProgress = useEffectEvent(onProgress);
  useEffect(() => tellProgress(step), [step]);

  // Each change of the draft cancels the timer of the one before, so edits are kept once the
  // merchant pauses. Changes at 0 and 600 ms lead to a single call at 1600 ms. It watches
  // `intake.draft` rather than `draft`, so going away doesn't by itself restart the timer.
  useEffect(() => {
    const timer = setTimeout(keepEdits, PAUSE);
    return () => clearTimeout(timer);
  }, [intake.draft]);
  // Doesn't wait for the pause: a timer may not get to run once the app has left the foreground.
  useEffect(() => watchForeground((inFront) => void (!inFront && keepEdits())), []);

  // Null where pictures can't be prepared or none is due. The effect below compares this by
  // identity, so `nextToFill` must return the same reference until something else is due; a fresh
  // object on each render would start the same filling over and over.
  const unfilled = onPrepareMenuImage ? nextToFill(intake) : null;
  const fill = useEffectEvent(() => {
    if (unfilled && onPrepareMenuImage) void fillMenuImage(unfilled, onPrepareMenuImage, onSaveDraft);
  });
  useEffect(fill, [unfilled]);

  // Shared by the first step and the review, where photos can be chosen while a board already
  // exists.
  const choosePhotos = () => void readFile('photos', () => props.onPhotos(DRAFT_ONLY));
  // A failed load is left out because its message shows separately, with a retry button. Over a
  // board, `onHidden` is withheld, so an outcome that is out of sight is told by a toast and the
  // page doesn't scroll.
  const outcome = !hasFailedToLoad && message && (
    <OutcomeMessage message={message} onHidden={draft ? undefined : props.onHidden} />
  );
  const { title, detail } = kioskStepCopy(step);
  // The review is keyed by the step, so it mounts afresh at each one and carries no local state or
  // focus over. The event button at step 5 also waits for `savesPhotosOf` to empty, so that a
  // board isn't handed over while a photo is still being stored.
  return (
    <View style={styles.section}>
      {step > 1 && (
        <View style={styles.header}>
          <Text style={styles.eyebrow}>QUILLORA · BUSINESS STUDIO</Text>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.detail}>{detail}</Text>
          <Text style={styles.step}>{`STEP ${step} / 5 · 검수한 내용만 공개`}</Text>
        </View>
      )}
      {isLoading && <ActivityIndicator size="large" color={colors.accent} style={styles.loading} />}
      {/* A new board would take the place of the one that couldn't be loaded. */}
      {hasFailedToLoad && message && <OutcomeMessage message={message} onRetry={() => void open()} />}
      {step === 1 && !isLoading && (
        <SourceChoice
          address={address}
          tried={intake.source}
          outcome={outcome}
          onAddress={(typed) => changeIntake({ address: typed })}
          onCamera={() => void readFile('photos', () => props.onCamera(DRAFT_ONLY))}
          onPhotos={choosePhotos}
          onSite={() => void readSite(address, onDomain)}
          onPdf={() => void readFile('flyer', () => readPdf(props.onPdf))}
        />
      )}
      {isBusy && (
        <View style={styles.busy}>
          <ActivityIndicator size="large" color={colors.accent} />
          <Text style={styles.busyText}>처리 중입니다. 완료 후 분석 또는 서버 저장·재조회 결과를 표시합니다.</Text>
          <Text style={styles.busyText}>기존 메뉴와 사진은 보존됩니다.</Text>
        </View>
      )}
      {draft && (
        <>
          <BoardReview
            key={step}
            intake={intake}
            draft={draft}
            outcome={outcome}
            onSaveDraft={onSaveDraft}
            onPhotos={choosePhotos}
            onReadAgain={() => void readSiteAgain(onDomain)}
          />
          {step === 5 && (
            <EventHandOver
              draft={draft}
              isBusy={isBusy || intake.savesPhotosOf.length > 0}
              onPhotoEventDraft={props.onPhotoEventDraft}
              onCompanyDraft={props.onCompanyDraft}
              onSaveDraft={onSaveDraft}
            />
          )}
          <HighlightPressable
            disabled={isBusy}
            opacity={0.6}
            style={styles.link}
            onPress={() => void checkOwner(props.onRecoverAdvertiser)}
          >
            <Text style={styles.linkText}>등록 기록 연결에 문제가 있나요? 확인·복구</Text>
          </HighlightPressable>
        </>
      )}
    </View>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

/**
 * The header's title, detail and step have fixed light colours, not tokens: a lighter
 * `darkSurface` would make them hard to read.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.lg },
  header: { gap: spacing.xs, padding: spacing.xl, borderRadius: radius.card, backgroundColor: colors.darkSurface },
  eyebrow: { fontSize: 12, lineHeight: 17, fontWeight: '800', letterSpacing: 0.5, color: colors.brandTint },
  title: { fontSize: 22, lineHeight: 32, fontWeight: '800', color: '#fff' },
  detail: { fontSize: 15, lineHeight: 22, color: '#D8DBE7' },
  step: { marginTop: spacing.xs, fontSize: 13, lineHeight: 19, fontWeight: '700', color: '#fff' },
  loading: { padding: spacing.xxl },
  busy: { alignItems: 'center', gap: spacing.sm, padding: spacing.xl },
  busyText: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: colors.secondary },
  link: { alignItems: 'center', justifyContent: 'center', minHeight: layout.touchTarget },
  linkText: { fontSize: 14, lineHeight: 20, textDecorationLine: 'underline', color: colors.secondary },
});
