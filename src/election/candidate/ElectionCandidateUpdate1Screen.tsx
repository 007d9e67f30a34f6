/*
 * Collects a candidate's name, office address and party, with the race, the region and two links
 * as optional extras. The fields read the form through useForm and write back through writeForm,
 * so what is typed and what is filled in meet in one shared form. Mounting the page starts
 * fillCandidate. Next runs goOn, which awaits leaveWithOffice, the wrapped form of leave; leave
 * either returns to a preview or saves the draft and moves on.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { logAdvertiserFunnelEvent } from '@/advertiser/logAdvertiserFunnelEvent';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { writeForm } from '@/eventForm/formFields';
import { PageField } from '@/eventForm/shop/PageField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useForm } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { flushRegistrationDraftBeforeNav, returnToPreview } from '@/registration/funnel/stepMoves';
import { PaymentBanner } from '@/registration/steps/shop/PaymentBanner';
import { useFieldChain } from '@/ui/controls/useFieldChain';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { useOnceAtATime } from '@/ui/useOnce';
import { navigateElectionCandidatePage1Next } from '../identity/candidateData';
import { freezePilotRegistration } from '../identity/pilot';
import { completeCorrectedCandidate } from '../profile/loadOfficialProfile';
import { ElectionCandidateAiAssistantPanel } from './ElectionCandidateAiAssistantPanel';
import { ElectionOverNote } from './ElectionOverNote';
import { ElectionStep0AddressField } from './ElectionStep0AddressField';
import { FoundMark } from './FoundMark';
import { fillCandidate } from './fillCandidate';
import { locateOffice } from './locateOffice';
import { RaceField } from './RaceField';
import { RegionNote } from './RegionNote';
import { useCandidateFlow } from './useCandidateFlow';
import { useFoundCandidate } from './useFoundCandidate';
import { useLocatedOffice } from './useLocatedOffice';

const ELECTION_STEP0_PAGE_TITLE = '후보자 등록 페이지 1';

/** Who stands for election, and for whom: found by name or written down. */
export default function ElectionCandidateUpdate1Screen({ route }: ScreenProps<'ElectionCandidateUpdate1'>) {
  const flow = useCandidateFlow(route);
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const form = useForm();
  // youtubeUrl is a list of which this page edits only the first entry: typing x turns ['a', 'b']
  // into ['x', 'b'], and an empty list shows an empty field. The address is written together with
  // its coordinate, so a typed address, which has no point, also clears the former one.
  const { businessName, adress, partyName, detailAdress, homepageUrl, youtubeUrl } = form;
  // isFound is asked with the text that the field holds now, so the mark depends on the present
  // value and not just on a search having answered.
  const { isFound, takeFound } = useFoundCandidate();
  // The six chained fields take the indexes 0 to 5 in their order on the page. A field added or
  // moved needs this count and the indexes after it changed too; RaceField isn't in the chain.
  const inChain = useFieldChain(6);
  const { fromPaymentComplete = false, paidAmount } = route.params ?? {};
  const log = (event: string) => logAdvertiserFunnelEvent(event, { fromPaymentComplete, paidAmount });

  // Runs once for each mount, with the params of that moment. The answer may come after typing has
  // begun, and fillCandidate then leaves the form as it is, which candidateForm.test.ts checks.
  useEffect(() => void fillCandidate(route.params), []);
  useWhileInFront(() => {
    log('advertiser_register_step1_view');
    // The browser's own Back doesn't wait until the office is found.
    return () => void locateOffice();
  });

  const leave = async () => {
    // Comes before both ways out, so it has been done whether the candidate returns to the preview
    // or goes on.
    freezePilotRegistration();
    // After a return to the preview nothing below may run, or the page would also navigate
    // forward. The correction is started without being awaited.
    if (await returnToPreview(navigation, flow.params)) return void completeCorrectedCandidate(flow.params);
    const kept = await flushRegistrationDraftBeforeNav(flow.params, 'next_ElectionCandidateUpdate1');
    // Without kept params there is nothing to go on with: the candidate stays on this page, and
    // the attempt is logged without a success.
    if (!kept) return;
    log('advertiser_register_submit_success');
    navigateElectionCandidatePage1Next(navigation, kept);
  };
  // Wrapping leave puts the office between the press and the way out. While goOn is pending,
  // isLeaving gives the frame its notice about the address and closes the form to the AI panel.
  const leaveWithOffice = useLocatedOffice(leave);
  // One run at a time: a second press during the wait would otherwise log another attempt and
  // could navigate twice.
  const [goOn, isLeaving] = useOnceAtATime(async () => {
    log('advertiser_register_submit_attempt');
    await leaveWithOffice();
  });

  return (
    <StepFrame
      flow={flow}
      title={ELECTION_STEP0_PAGE_TITLE}
      question={t('EVENT_ADD_LABEL_SECTION_INFO_ELECTION')}
      obstacle={isLeaving ? '주소를 확인하고 있어요…' : ''}
      onNext={goOn}
      showExecutivePreview={false}
    >
      {fromPaymentComplete && <PaymentBanner paidAmount={paidAmount} />}
      <ElectionCandidateAiAssistantPanel
        isFormOpen={isFocused && !isLeaving}
        onFound={(candidate) => void takeFound(candidate)}
      />
      <View style={[pageStyles.card, styles.fields]}>
        <StepTextField
          {...inChain(0)}
          isRequired
          label="후보자 이름"
          placeholder="예: 홍길동"
          maxLength={20}
          value={businessName}
          onChangeText={(text) => writeForm({ businessName: text })}
          action={isFound('candidateName', businessName) && <FoundMark />}
        />
        <ElectionStep0AddressField
          {...inChain(1)}
          value={adress}
          isFound={isFound('address', adress)}
          onChange={(address, point) => writeForm({ adress: address, coordinate: point ?? '' })}
        />
        <StepTextField
          {...inChain(2)}
          isRequired
          label="소속 정당"
          placeholder="예: 무소속"
          maxLength={30}
          value={partyName}
          onChangeText={(text) => writeForm({ partyName: text })}
        />
      </View>
      <View style={[pageStyles.card, styles.fields]}>
        <View>
          <RaceField label="선거 유형 (선택)" />
          <ElectionOverNote />
        </View>
        <View>
          <StepTextField
            {...inChain(3)}
            label={`${t('RM_EVENTADD0_7B25E92B')} (선택)`}
            placeholder="예: 경기도 성남시"
            maxLength={50}
            value={detailAdress}
            onChangeText={(text) => writeForm({ detailAdress: text })}
          />
          <RegionNote />
        </View>
        <PageField
          {...inChain(4)}
          label="홈페이지 (선택)"
          placeholder="후보자 공식 홈페이지 URL을 입력하세요"
          value={homepageUrl}
          onChangeText={(text) => writeForm({ homepageUrl: text })}
          action={isFound('homepage', homepageUrl) && <FoundMark />}
        />
        <PageField
          {...inChain(5)}
          label="유튜브 채널 (선택)"
          placeholder="유튜브 채널 URL을 입력하세요"
          value={youtubeUrl[0] ?? ''}
          onChangeText={(text) => writeForm({ youtubeUrl: [text, ...youtubeUrl.slice(1)] })}
          action={isFound('youtube', youtubeUrl[0]) && <FoundMark />}
        />
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({ fields: { gap: 20 } });
