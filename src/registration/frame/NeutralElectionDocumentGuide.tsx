/*
 * Shows a card that tells how the facts of an election bulletin are to be summed up and checked: a
 * row of election types, the label of the summary, its source, and a frame for the original
 * picture. The chosen type is the only state, and it changes nothing but the look of the chips.
 * The source and the picture come from the props, and each has a text that stands in when it is
 * missing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { ELECTION_DOCUMENT_SCOPES, type ElectionDocumentScope, NEUTRAL_DOCUMENT_LABEL } from './documentReview';

interface NeutralElectionDocumentGuideProps {
  /**
   * Printed as selectable text, not opened as a link. Missing or empty, it gives way to a note
   * that the link to the official original has yet to be checked.
   */
  sourceUrl?: string;
  /** Shown only together with its text alternative. */
  originalImageUri?: string;
  /**
   * Missing or empty, it keeps the picture back even where `originalImageUri` is given, and the
   * placeholder is shown.
   */
  imageAlt?: string;
}

/** Explains how an election bulletin is summed up without taking sides. What is chosen here stays here. */
export function NeutralElectionDocumentGuide({
  sourceUrl,
  originalImageUri,
  imageAlt,
}: NeutralElectionDocumentGuideProps) {
  // The empty string equals none of the ids, so no chip starts out chosen. A press replaces the
  // choice, a second press on the same chip leaves it as it is, and unmounting forgets it.
  const [scope, setScope] = useState<ElectionDocumentScope | ''>('');
  // For each chip the same comparison, `id === scope`, sets what a screen reader hears, the fill
  // and the colour of the words, so the three can't disagree. `contain` fits the whole picture
  // into the frame and leaves margins where the proportions differ, in place of cropping a face.
  return (
    <View style={[pageStyles.card, styles.card]}>
      <Text style={styles.eyebrow}>PUBLIC DOCUMENT · SOURCE REVIEW</Text>
      <Text role="heading" aria-level={3} style={pageStyles.cardTitle}>
        공약 자료를 출처와 함께
      </Text>
      <Text style={styles.text}>
        선거공보의 사실을 중립적으로 정리합니다. 후보자의 실제 발언·감사 인사·공식 승인 자료와 구분하세요.
      </Text>
      <View style={styles.scopes}>
        {ELECTION_DOCUMENT_SCOPES.map(({ id, label }) => (
          <HighlightPressable
            key={id}
            aria-selected={id === scope}
            opacity={0.7}
            style={[styles.scope, id === scope && styles.chosen]}
            onPress={() => setScope(id)}
          >
            <Text style={[styles.scopeText, id === scope && styles.chosenText]}>{label}</Text>
          </HighlightPressable>
        ))}
      </View>
      <Text style={styles.badge}>{NEUTRAL_DOCUMENT_LABEL}</Text>
      <Text selectable style={styles.text}>
        {`출처: ${sourceUrl || '공식 원문 연결 확인 필요'}\n문서 종류: 선거공보 여부 확인\n요약 문장별 원문 페이지·사실 일치 검수 필요`}
      </Text>
      <View style={styles.frame}>
        {originalImageUri && imageAlt ? (
          <Picture
            source={{ uri: originalImageUri }}
            contentFit="contain"
            accessibilityLabel={imageAlt}
            style={styles.picture}
          />
        ) : (
          <Text style={styles.placeholder}>{'원본 사진 검수 후 16:9 배치\n얼굴 변형 없이 전체 사진 보존'}</Text>
        )}
      </View>
      <Text style={styles.text}>
        대표 사진은 원본 인물·출처 일치를 확인하고 대체 텍스트를 작성합니다. 미디어는 정적 대체 화면과 재생·정지 기능을
        제공하고 점멸을 피하세요.
      </Text>
      <Text aria-live="polite" style={styles.note}>
        자료 검수 안내입니다. 유형 선택은 이 화면에만 적용됩니다. 요약 생성·미디어 업로드·서버 저장·신청 완료를 뜻하지
        않습니다. 지역·인구집단 맞춤 홍보나 자동 공개는 하지 않습니다.
      </Text>
    </View>
  );
}

/**
 * Both the words of an open chip and the fill of a chosen one. `chosen` therefore needs
 * `chosenText` beside it, or the label would be blue on blue.
 */
const BLUE = '#174EA6';

/**
 * The height of `frame` follows from its width, with or without a picture: 320 wide gives 180
 * high. Its hidden overflow keeps the picture inside the rounded corners.
 */
const styles = StyleSheet.create({
  card: { gap: 12, marginTop: 12 },
  eyebrow: { fontSize: 12, lineHeight: 17, fontWeight: '700', color: BLUE },
  text: { fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.text },
  scopes: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  scope: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: BLUE,
    borderRadius: 12,
  },
  chosen: { backgroundColor: BLUE },
  scopeText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: BLUE },
  chosenText: { color: EVENT_ADD_UI.cardBg },
  badge: {
    alignSelf: 'flex-start',
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 999,
    backgroundColor: '#E8F0FE',
    fontSize: 12,
    lineHeight: 17,
    fontWeight: '700',
    color: BLUE,
    overflow: 'hidden',
  },
  frame: {
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.screenBg,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  placeholder: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: EVENT_ADD_UI.muted },
  note: { fontSize: 13, lineHeight: 20, color: '#7A3D00' },
});
