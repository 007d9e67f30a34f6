import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { QZ_COMPANY_WEB_HOST } from '@/core/config/flags';
import { lettersIn } from '@/core/text/letters';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { LONGEST_TITLE } from '@/eventForm/title/compactTitle';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { nextQzCompanyTitle, QZ_COMPANY_TITLE_OPTIONS } from '../company/companyTitles';
import { companyEventResponsiveLayout } from './companyLayout';

const CHECKS = [
  '• 회사명과 OEM·ODM 분야가 맞는지 확인',
  '• 미확인 실적·인증·가격·할인 문구는 사용하지 않기',
  '• 다음 단계에서 소개와 참여 방법을 검수',
];

interface CompanyPromotionTitleCardProps
  extends Pick<ComponentProps<typeof StepTextField>, 'onEndEditing' | 'missing'> {
  value?: string;
  onChangeText: (title: string) => void;
  maxLength?: number;
}

/** The title of the firm's promotion: suggested, chosen from a list or typed, and shown as on the event's card. */
export function CompanyPromotionTitleCard({
  value = '',
  onChangeText,
  maxLength = LONGEST_TITLE,
  ...input
}: CompanyPromotionTitleCardProps) {
  const { padding } = companyEventResponsiveLayout(useWindowDimensions().width);
  const card = [pageStyles.card, styles.card, { padding }];
  const title = value.trim();
  const letters = lettersIn(value);
  const isTooLong = letters > maxLength;
  const suggest = () => onChangeText(nextQzCompanyTitle(value));
  return (
    <>
      <View style={card}>
        <Heading text="이벤트 이름을 골라주세요" />
        <Text style={styles.text}>용도만 말하면, 예산에 맞는 조립 PC를 상담하고 직거래로 만나요.</Text>
        <HighlightPressable
          accessibilityLabel="이벤트 제목 만들어 주세요"
          opacity={0.8}
          style={[styles.button, styles.filled]}
          onPress={suggest}
        >
          <Text style={[styles.buttonText, styles.filledText]}>✦ 이벤트 제목 만들어 주세요</Text>
        </HighlightPressable>
        <View style={styles.preview}>
          <Text style={styles.brand}>DI zav · 맞춤 조립 PC</Text>
          <Text aria-live="polite" style={title ? styles.title : styles.text}>
            {title || '버튼을 누르면 제목이 여기에 나와요'}
          </Text>
        </View>
        <HighlightPressable
          accessibilityLabel="이벤트명 다시 만들기"
          opacity={0.7}
          style={styles.button}
          onPress={suggest}
        >
          <Text style={styles.buttonText}>↻ 이벤트명 다시 만들기</Text>
        </HighlightPressable>
        <Text style={styles.text}>
          {title && !isTooLong
            ? '마음에 들면 아래 다음 단계를 누르세요. 아니면 바로 위에서 다시 만들어요.'
            : '제목 만들어 주세요를 눌러 이름을 정하세요.'}
        </Text>
        <Text style={styles.note}>
          말씀해 주신 특징으로 준비한 추천 문구입니다. 최저가·고정 가격을 보장하지 않아요.
        </Text>
      </View>

      <View style={card}>
        <Heading text="다른 이름도 골라볼까요?" />
        <Text style={styles.text}>용도·예산 상담과 직거래의 특징을 살린 추천 이름입니다.</Text>
        <TitleOptions chosen={value} onChoose={onChangeText} />
      </View>

      <View style={card}>
        <Heading isRequired text="홍보 제목" />
        <Text style={styles.text}>{`직접 수정할 수 있어요. 짧고 명확하게, ${maxLength}자 이내로 작성하세요.`}</Text>
        <StepTextField
          {...input}
          label=""
          accessibilityLabel="DI zav 회사 홍보 제목"
          placeholder="DI zav OEM·ODM 소개"
          returnKeyType="done"
          multiline
          numberOfLines={2}
          longest={maxLength}
          value={value}
          onChangeText={onChangeText}
        />
        <Text aria-live="polite" style={[styles.counter, isTooLong && styles.tooLong]}>
          {`${letters}/${maxLength}자${isTooLong ? ' · 제목을 줄여 주세요' : ''}`}
        </Text>
      </View>

      <View style={card}>
        <Text style={styles.note}>이벤트 카드 제목 미리보기</Text>
        <View style={styles.preview}>
          <Text style={styles.brand}>DI zav</Text>
          <Text style={title ? styles.title : styles.text}>{title || '제목을 입력하면 여기에 보여요'}</Text>
          <Text style={styles.text}>용도·예산 맞춤 조립 PC 상담과 직거래</Text>
        </View>
        <Text style={styles.note}>제목 미리보기입니다. 사진·기간·신청 조건은 이후 단계에서 확인합니다.</Text>
      </View>

      <View style={card}>
        <Text style={pageStyles.optionTitle}>홍보 전 확인하세요</Text>
        {CHECKS.map((check) => (
          <Text key={check} style={styles.text}>
            {check}
          </Text>
        ))}
        <Text style={styles.note}>
          {`자료 출처: ${QZ_COMPANY_WEB_HOST}\n초안은 비공개이며 자동 신청·공개되지 않습니다.`}
        </Text>
      </View>
    </>
  );
}

const TitleOptions = ({ chosen, onChoose }: { chosen: string; onChoose: (title: string) => void }) =>
  QZ_COMPANY_TITLE_OPTIONS.map((option) => {
    const isChosen = chosen === option.title;
    return (
      <HighlightPressable
        key={option.title}
        aria-selected={isChosen}
        opacity={0.7}
        style={[styles.option, isChosen && styles.chosen]}
        onPress={() => onChoose(option.title)}
      >
        <Text style={styles.note}>{option.focus}</Text>
        <Text style={pageStyles.optionTitle}>{option.title}</Text>
        <Text style={styles.take}>{isChosen ? '✓ 선택됨' : '이 문구 사용 →'}</Text>
      </HighlightPressable>
    );
  });

const Heading = ({ text, isRequired = false }: { text: string; isRequired?: boolean }) => (
  <Text role="heading" aria-level={2} style={pageStyles.cardTitle}>
    {text}
    {isRequired && <Text style={pageStyles.star}> *</Text>}
  </Text>
);

const styles = StyleSheet.create({
  card: { gap: 10 },
  text: { fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  note: { fontSize: 13, lineHeight: 20, color: EVENT_ADD_UI.muted },
  button: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.prepared,
    borderRadius: 12,
  },
  filled: { backgroundColor: EVENT_ADD_UI.prepared },
  buttonText: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: EVENT_ADD_UI.prepared },
  filledText: { color: EVENT_ADD_UI.cardBg },
  preview: { gap: 4, padding: 16, borderRadius: 12, backgroundColor: EVENT_ADD_UI.screenBg },
  brand: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  title: { fontSize: 19, lineHeight: 28, fontWeight: '800', color: EVENT_ADD_UI.text },
  option: {
    minHeight: 92,
    justifyContent: 'center',
    gap: 2,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
  },
  chosen: { borderColor: EVENT_ADD_UI.prepared, backgroundColor: QUILLORA_TOKENS.colors.aiSurface },
  take: { fontSize: 13, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.prepared },
  counter: { fontSize: 13, lineHeight: 19, textAlign: 'right', color: EVENT_ADD_UI.muted },
  tooLong: { color: QUILLORA_TOKENS.colors.danger },
});
