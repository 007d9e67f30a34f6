import type { Ref } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { isCommunityConsumerEvent } from '@/event/eventKind';
import { rewardTypeOf } from '@/eventForm/rewardType';
import { readEventAddParams, registrationKindOf } from '@/eventForm/routeParams';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useForm } from '@/eventForm/useForm';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { EventAddBalancedFooterActions } from '@/ui/workflow/EventAddBalancedFooterActions';
import { openPreview } from './openPreview';
import { PreviewedCard } from './PreviewedCard';

interface InlinePreviewProps {
  titleRef: Ref<HostInstance>;
  /** The advertiser has said yes to the card; what remains to be seen is the page behind it. */
  isApproved: boolean;
  onApprove: () => void;
  onEdit: () => void;
  /** Off once the advertiser has been through the event page too. */
  leadsOn?: boolean;
}

/** The card of a finished registration, for its advertiser to approve before the event page behind it. */
export function InlinePreview({ titleRef, isApproved, onApprove, onEdit, leadsOn = true }: InlinePreviewProps) {
  const navigation = useNavigation();
  const form = useForm();
  const openPage = () => openPreview(navigation);
  const isUnpaid = registrationKindOf(readEventAddParams()) === 'region' || rewardTypeOf(form) === '';
  const pageText = isUnpaid ? '소식 페이지 보기' : `+${POINT_PER_PARTICIPANT}P 적립 체험하기`;
  return (
    <View style={pageStyles.card}>
      <Text ref={titleRef} role="heading" aria-level={2} style={pageStyles.cardTitle}>
        이벤트 등록 내용 미리보기
      </Text>
      <Text style={pageStyles.cardSubtitle}>
        {isCommunityConsumerEvent(form)
          ? '공지·모임 이벤트 카드입니다. 가격 정보 없이 행사 일정·주최 정보가 표시됩니다.'
          : `홈 탭의 +${POINT_PER_PARTICIPANT}P 혜택과 보상마켓 검색 상단에 노출됩니다. 카드 내용이 마음에 드세요?`}
      </Text>
      <View style={styles.card}>
        <PreviewedCard />
      </View>
      <EventAddBalancedFooterActions
        backText="수정하고 싶어요"
        onBack={onEdit}
        nextText={isApproved ? pageText : '이 카드가 마음에 들어요'}
        onNext={leadsOn ? (isApproved ? openPage : onApprove) : undefined}
        isNextActive
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { marginVertical: 16 } });
