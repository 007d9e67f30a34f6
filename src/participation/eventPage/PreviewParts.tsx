import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import { splitPhoneNumbers } from '@/core/text/phoneNumbers';
import { type Row, readText } from '@/core/values/read';
import { aboutReward } from '@/event/candidates/rewardLock';
import { resolveRewardMarketImageUri } from '@/event/eventImages';
import type { EventPageModel } from '@/event/eventRecord';
import { getIsElectionModeFromParams } from '@/eventForm/routeParams';
import { navigatePreviewBackToRegistration, navigatePreviewToEditStep } from '@/registration/funnel/previewTrips';
import { companyPartOf } from '@/registration/parts/companyPart';
import { EventAddPreviewEditPanel } from '@/registration/preview/EventAddPreviewEditPanel';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Section } from './Section';

export function PreviewContact({ event }: { event: EventPageModel }) {
  const ways = [
    event.isInquireChat && '채팅 문의',
    event.isInquirePhone && (splitPhoneNumbers(event.phoneNumber).landline ? '매장 전화 문의' : '휴대전화 문의'),
    event.landline !== '' && '매장 전화 문의',
    event.email !== '' && '이메일 문의',
    event.hasChatbot && 'AI 챗봇 상담',
  ];
  return (
    <Section title="문의방법">
      <Text style={styles.description}>필요할 때 바로 주문·상담으로 연결됩니다.</Text>
      <View style={styles.chips}>
        {ways.map(
          (way) =>
            way && (
              <Text key={way} style={styles.chip}>
                {way}
              </Text>
            ),
        )}
      </View>
    </Section>
  );
}

interface PreviewPanelProps {
  params: Row;
  /** Back with the word that the advertiser has seen everything. */
  onReturn: () => void;
}

/** Leads back into the registration. */
export function PreviewPanel({ params, onReturn }: PreviewPanelProps) {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  /** A company applies with what it has seen of its film and its quiz. */
  const finish = () => {
    const isSeen = companyPartOf(params)?.isPreviewed({ ownerId: readAtom(idState), input: null }) ?? true;
    if (isSeen) onReturn();
    else void tell('', '미디어 시청과 정답 확인을 마치면 신청할 수 있어요.');
  };
  return (
    <View style={[styles.panel, { paddingBottom: 16 + bottom }]}>
      <EventAddPreviewEditPanel
        isElectionMode={getIsElectionModeFromParams(params)}
        onEditField={(fieldId) => navigatePreviewToEditStep(navigation, fieldId, params)}
      />
      <View style={styles.buttons}>
        <HighlightPressable
          style={styles.button}
          opacity={0.6}
          onPress={() => navigatePreviewBackToRegistration(navigation, params)}
        >
          <Text style={styles.buttonText}>9단계로 돌아가기</Text>
        </HighlightPressable>
        <HighlightPressable style={[styles.button, styles.filled]} opacity={0.6} onPress={finish}>
          <Text style={[styles.buttonText, styles.filledText]}>미리보기 완료</Text>
        </HighlightPressable>
      </View>
    </View>
  );
}

export const PracticeNotice = () => (
  <Section>
    <View style={styles.notice}>
      <Text style={styles.noticeTitle}>{t('RM_EVENTPAGE_JSX_3521ED10')}</Text>
      <Text style={styles.noticeText}>
        {aboutReward(t('RM_EVENTPAGE_JSX_0A419579')) ||
          '현재 선거판은 연습 운영 중입니다. 광고 참여와 퀴즈를 체험할 수 있습니다.'}
      </Text>
    </View>
  </Section>
);

export function PractisedCandidate({ candidate }: { candidate: Row }) {
  const { image } = candidate;
  const source = typeof image === 'string' ? resolveRewardMarketImageUri(image) : image;
  const belonging = [readText(candidate, 'party'), readText(candidate, 'region')].filter(Boolean).join(' · ');
  return (
    <Section title={t('RM_EVENTPAGE_JSX_F6331488')}>
      <View style={styles.candidate}>
        {source ? (
          <Picture source={source as string} contentFit="cover" style={styles.portrait} />
        ) : (
          <View style={[styles.portrait, styles.noPortrait]}>
            <Text style={styles.noPortraitText}>{t('RM_EVENTPAGE_JSX_172EE24A')}</Text>
          </View>
        )}
        <View style={styles.candidateTexts}>
          <Text numberOfLines={2} style={styles.product}>
            {readText(candidate, 'name')}
          </Text>
          <Text numberOfLines={1} style={styles.factName}>
            {belonging}
          </Text>
          <Text numberOfLines={4} style={styles.candidateText}>
            {readText(candidate, 'description')}
          </Text>
        </View>
      </View>
    </Section>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  factName: { fontSize: 13, lineHeight: 20, fontWeight: '700', color: colors.muted },
  product: { flexShrink: 1, marginTop: 8, fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.ink },
  description: { flexShrink: 1, marginTop: 4, fontSize: 14, lineHeight: 22, color: colors.secondary },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 10 },
  chip: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 999,
    fontSize: 13,
    fontWeight: '600',
    color: colors.secondary,
    backgroundColor: colors.disabledSurface,
    overflow: 'hidden',
  },

  panel: {
    paddingHorizontal: 16,
    paddingTop: 4,
    borderTopWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 12 },
  button: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 1,
    borderColor: color.coloredTextBackgroundColor,
    backgroundColor: colors.surface,
  },
  buttonText: { fontSize: 15, fontWeight: '700', color: color.coloredTextColor },
  filled: { backgroundColor: color.coloredTextBackgroundColor },
  filledText: { color: '#FFFFFF' },

  notice: { padding: 16, borderRadius: 14, backgroundColor: colors.warningSurface },
  noticeTitle: { fontSize: 15, lineHeight: 21, fontWeight: '800', color: colors.ink },
  noticeText: { marginTop: 4, fontSize: 14, lineHeight: 21, color: colors.secondary },
  candidate: { flexDirection: 'row', gap: 14 },
  portrait: { width: 72, height: 72, borderRadius: 14 },
  noPortrait: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.disabledSurface },
  noPortraitText: { fontSize: 12, color: colors.muted },
  candidateTexts: { flex: 1, minWidth: 0 },
  candidateText: { marginTop: 4, fontSize: 14, lineHeight: 21, color: colors.secondary },
});
