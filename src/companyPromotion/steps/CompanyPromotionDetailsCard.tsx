import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { lettersIn } from '@/core/text/letters';
import { isEmptyString } from '@/core/values/read';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QZ_PC_DIRECT_TRADE } from '../company/directTrade';
import { type CompanyCardLayout, eventStep3Responsive } from './companyLayout';

interface CompanyPromotionDetailsCardProps {
  title?: string;
  topic?: string;
  target?: string;
  method?: string;
  host?: string;
  introduction?: string;
  onTopic?: (text: string) => void;
  onTarget?: (text: string) => void;
  onMethod?: (text: string) => void;
  onHost?: (text: string) => void;
  onIntroduction?: (text: string) => void;
  /** Called with false as soon as a text is being changed: the advertiser has agreed to the former one. */
  onReviewed?: (isReviewed: boolean) => void;
}

/** More than this doesn't fit into the two lines of a folded text. */
const SHORT = 55;

/** What members will read of the firm, prepared for its owner, who changes what isn't right. */
export function CompanyPromotionDetailsCard(props: CompanyPromotionDetailsCardProps) {
  const { width, fontScale } = useWindowDimensions();
  const layout = eventStep3Responsive(width, fontScale);
  const [edited, setEdited] = useState('');
  const [unfolded, setUnfolded] = useState('');
  const { topic = '', target = '', method = '', host = '', introduction = '' } = props;
  const fields = [
    { label: '소개', value: topic, most: 100, write: props.onTopic, prepared: QZ_PC_DIRECT_TRADE.topic },
    { label: '대상', value: target, most: 100, write: props.onTarget, prepared: QZ_PC_DIRECT_TRADE.target },
    { label: '참여 방법', value: method, most: 500, write: props.onMethod, prepared: QZ_PC_DIRECT_TRADE.method },
    { label: '회사', value: host, most: 40, write: props.onHost, prepared: QZ_PC_DIRECT_TRADE.host },
    {
      ...{ label: '회사 소개', value: introduction, most: 1000, write: props.onIntroduction },
      prepared: QZ_PC_DIRECT_TRADE.introduction,
    },
  ];

  /** Once: what the owner empties stays empty. */
  const prepare = useEffectEvent(() => {
    for (const { value, write, prepared } of fields) if (isEmptyString(value)) write?.(prepared);
  });
  useEffect(() => prepare(), []);

  return (
    <>
      <View style={[styles.head, { padding: layout.padding }]}>
        <Text style={styles.eyebrow}>AI 초안 · 검수 대기</Text>
        <Text role="heading" aria-level={2} style={[styles.heading, { fontSize: layout.headingSize }]}>
          내용만 확인해 주세요
        </Text>
        <Text style={styles.help}>맞으면 체크, 틀린 곳은 수정해요.</Text>
        <Text style={styles.help}>
          {`${QZ_PC_DIRECT_TRADE.conditions} 현재는 소개 초안이며 주문·결제·배송을 실행하지 않습니다.`}
        </Text>
        <Text style={pageStyles.cardTitle}>{props.title || '이벤트 제목 확인 필요'}</Text>
      </View>
      <View style={styles.fields}>
        {fields.map(({ label, value, most, write }, place) => (
          <DetailField
            key={label}
            number={`0${place + 1}`}
            {...{ label, value, most, layout }}
            isWhole={place === fields.length - 1}
            isEdited={edited === label}
            isUnfolded={unfolded === label}
            onEdit={() => setEdited(edited === label ? '' : label)}
            onUnfold={() => setUnfolded(unfolded === label ? '' : label)}
            onChange={(text) => {
              props.onReviewed?.(false);
              write?.(text);
            }}
          />
        ))}
      </View>
    </>
  );
}

interface DetailFieldProps {
  number: string;
  label: string;
  value: string;
  most: number;
  layout: CompanyCardLayout;
  /** Takes a row of its own. */
  isWhole: boolean;
  isEdited: boolean;
  isUnfolded: boolean;
  onEdit: () => void;
  onUnfold: () => void;
  onChange: (text: string) => void;
}

function DetailField({ label, value, isEdited, isUnfolded, ...field }: DetailFieldProps) {
  const isWhole = field.isWhole || isEdited;
  return (
    <View style={[pageStyles.card, styles.field, { width: isWhole ? '100%' : field.layout.cellWidth }]}>
      <View style={styles.top}>
        <Text style={styles.number}>{field.number}</Text>
        <Text style={[pageStyles.optionTitle, styles.label]}>{label}</Text>
        <HighlightPressable
          accessibilityLabel={`${label} 수정${isEdited ? ' 완료' : ''}`}
          opacity={0.6}
          style={styles.edit}
          onPress={field.onEdit}
        >
          <Text style={styles.action}>{isEdited ? '완료' : '수정'}</Text>
        </HighlightPressable>
      </View>
      {isEdited ? (
        <StepTextField
          label=""
          accessibilityLabel={`${label} 수정 입력`}
          autoFocus
          multiline
          numberOfLines={lettersIn(value) > 2 * SHORT ? 9 : 3}
          maxLength={field.most}
          value={value}
          onChangeText={field.onChange}
        />
      ) : (
        <Text numberOfLines={isUnfolded ? undefined : 2} style={styles.value}>
          {value || '내용 확인 필요'}
        </Text>
      )}
      {!isEdited && lettersIn(value) > SHORT && (
        <HighlightPressable
          accessibilityLabel={`${label} 전체 내용 보기`}
          aria-expanded={isUnfolded}
          opacity={0.6}
          style={styles.unfold}
          onPress={field.onUnfold}
        >
          <Text style={styles.action}>{isUnfolded ? '접기 −' : '전체 보기 ＋'}</Text>
        </HighlightPressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 4, borderRadius: 16, backgroundColor: EVENT_ADD_UI.primarySurface },
  eyebrow: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  heading: { lineHeight: 36, fontWeight: '800', color: EVENT_ADD_UI.text },
  help: { marginBottom: 8, fontSize: 15, lineHeight: 23, color: EVENT_ADD_UI.muted },
  fields: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  field: { paddingTop: 8, paddingBottom: 12, paddingHorizontal: 16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  number: { fontSize: 13, lineHeight: 19, fontWeight: '800', color: EVENT_ADD_UI.primaryText },
  label: { flex: 1 },
  edit: { minWidth: 56, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  action: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  value: { fontSize: 15, lineHeight: 23, color: EVENT_ADD_UI.text },
  unfold: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center', paddingRight: 16 },
});
