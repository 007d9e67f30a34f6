/*
 * Shows a folding help panel above the steps of a general event. The step's screen decides what
 * the panel holds: the type picker on the first step, the writing assistant on writing steps, and
 * the document guide on the first and fourth steps of a public document. The chosen type is shared
 * through the form with the picker, so a choice made there shows here at once. A company's own
 * assistant stands outside the panel and can open it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { writesEventTexts } from '@/core/config/abilities';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useFormField } from '@/eventForm/useForm';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { RegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { companyPartOf } from '../parts/companyPart';
import { stepNameOf } from '../parts/stepTexts';
import { EventInstructionAssistant } from './EventInstructionAssistant';
import { GeneralEventTypePicker } from './GeneralEventTypePicker';
import { NeutralElectionDocumentGuide } from './NeutralElectionDocumentGuide';

/**
 * The texts serve as React keys too, so no two of them may be the same.
 */
const HELP = [
  '공지·행사·모임 정보를 작성하세요. 상품 가격·할인율·주문판 연결은 일반 이벤트의 필수 조건이 아닙니다.',
  '작성 → 사진·미디어 → 카드·상세·참여 흐름 검수 → 등록 신청. 단계 이동은 검수 완료나 신청 접수가 아닙니다.',
];

/** Where the advertiser thinks about what they want to say. */
const WRITING_STEPS = ['EventAdd1', 'EventAdd2', 'EventAdd7', 'EventAdd8'];

/** Tells advertisers that an event without a product needs no price, and on the first step asks for its type. */
export function GeneralEventJourney({ flow }: { flow: RegistrationOrchestrator }) {
  const { screen, kind, params } = flow;
  const [type] = useFormField('communityType');
  // Also folds the writing assistant at first, since the type is the first thing to ask for there.
  const asksForType = screen === 'EventAdd1';
  const company = companyPartOf(params);
  // Read once, when the panel is mounted: it starts open on the first step while no type is set
  // and no company part exists. With a type from a draft it starts closed. Choosing a type later
  // doesn't close it, so the checklist in the picker stays in view.
  const [isOpen, setIsOpen] = useState(asksForType && type === '' && !company);
  // Either sign is enough. With the type 'election' the picker draws nothing, and the guide stands
  // in the panel without it.
  const isPublicDocument = type === 'election' || params.contentIntent === 'neutral_public_document';
  // The company's assistant comes after the panel, not within it, and so is seen while the panel
  // is folded. Its `onEdit` only ever opens the panel.
  return (
    <>
      <View style={styles.panel}>
        <HighlightPressable
          style={styles.heading}
          opacity={0.6}
          aria-expanded={isOpen}
          onPress={() => setIsOpen(!isOpen)}
        >
          <View style={styles.texts}>
            <Text style={styles.title}>일반 이벤트 · {stepNameOf(screen, kind) || '등록 초안'}</Text>
            <Text style={styles.toggle}>
              {isOpen ? '도움말 접기' : asksForType ? '유형 선택·쉬운 도움말 보기' : '쉬운 도움말 보기'}
            </Text>
          </View>
          <Icon name={isOpen ? 'expand-less' : 'expand-more'} size={18} color={EVENT_ADD_UI.muted} />
        </HighlightPressable>
        {isOpen && (
          <View style={styles.help}>
            {asksForType && <GeneralEventTypePicker />}
            {writesEventTexts && WRITING_STEPS.includes(screen) && <EventInstructionAssistant isFolded={asksForType} />}
            {HELP.map((text) => (
              <Text key={text} style={pageStyles.hint}>
                {text}
              </Text>
            ))}
            {isPublicDocument && (asksForType || screen === 'EventAdd4') && (
              <NeutralElectionDocumentGuide sourceUrl={params.documentSourceUrl} />
            )}
          </View>
        )}
      </View>
      {asksForType && company && <company.FirstStepAssistant flow={flow} onEdit={() => setIsOpen(true)} />}
    </>
  );
}

/**
 * `texts` takes the free width of the heading and so keeps the arrow at the right edge.
 */
const styles = StyleSheet.create({
  panel: { paddingVertical: 4, paddingHorizontal: 12, borderRadius: 12, backgroundColor: EVENT_ADD_UI.cardBg },
  heading: { minHeight: 52, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  title: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.text },
  help: { paddingBottom: 12 },
  toggle: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
});
