import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tell } from '@/core/notice';
import { returnMenuTexts } from '@/eventForm/copy/ownTexts';
import { type FormPart, readForm, writeForm } from '@/eventForm/formFields';
import { returnMenuPictures } from '@/eventForm/media/menuPicture';
import { takeMenuAgain } from '@/eventForm/offer/approvedMenus';
import { GeneralEventFields } from '@/eventForm/offer/GeneralEventFields';
import { confirmOffer, findMissing } from '@/eventForm/offer/offerChecks';
import { fieldsOfKind, type OfferKind, offerKindOf } from '@/eventForm/offer/offerSubject';
import { isForSale, noteNothingSold, soldInNews } from '@/eventForm/offer/soldInNews';
import { chooseReward, isCompanyNews } from '@/eventForm/rewardType';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useForm } from '@/eventForm/useForm';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { StepFrame } from '../../frame/StepFrame';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import type { StepRoute } from '../../parts/stepOrder';
import { settleTitle } from '../title/settleTitle';
import { ProductOffer } from './ProductOffer';
import { RewardWayCard } from './RewardWayCard';
import { sellNothing } from './sellNothing';

/** What the event offers: a menu item of the kiosk at a lower price, or something that is described in words. */
export default function OfferStep({ route }: ScreenProps<StepRoute>) {
  const flow = useRegistrationOrchestrator(route);
  const form = useForm();
  const kind = offerKindOf(form);
  const missing = findMissing(form);

  /** News for the neighbourhood sell nothing and pay nobody. */
  const isNews = flow.kind === 'region';
  // A company that introduces itself has no shop to visit, so there is only the quiz to be paid for.
  const asksForReward = !isNews && !isCompanyNews(form);

  /** What was told of the gathering comes back to who has only looked at the other kind. */
  const [gathering, setGathering] = useState<FormPart>({});
  const choose = (pressed: OfferKind) => {
    if (pressed === 'general') return sellNothing(gathering);
    if (kind === 'general') {
      const { name, target, method, benefit } = form;
      setGathering({ name, target, method, benefit });
      returnMenuTexts();
      returnMenuPictures();
    }
    writeForm(fieldsOfKind('menu'));
    writeForm(chooseReward('', readForm()));
    void takeMenuAgain();
  };
  const goOn = async () => {
    const sold = soldInNews(form);
    if (sold) {
      if (await isForSale(sold.text)) {
        if (isNews) void tell('', '상품은 보상마켓의 ‘새 이벤트 등록’에서 등록해 주세요.');
        else choose('menu');
        return;
      }
      noteNothingSold(sold.text);
    }
    confirmOffer();
    if (await settleTitle()) await flow.goNext();
  };

  return (
    <StepFrame flow={flow} question={isNews ? '어떤 소식인지 알려 주세요.' : undefined} onNext={() => void goOn()}>
      {!isNews && (
        <KindCard
          label={t('EVENT_ADD3_TYPE_PRODUCT_REWARD')}
          text={t('RM_EVENTADD3_3D65987F')}
          isChosen={kind === 'menu'}
          onPress={() => choose('menu')}
        />
      )}
      {kind === 'menu' && !isNews && <ProductOffer flow={flow} form={form} missing={missing} />}
      {/* News that sell something come from elsewhere: this is their way back. */}
      {(!isNews || kind === 'menu') && (
        <KindCard
          label={t('RM_EVENTADD3_185CA73B')}
          text={t('RM_EVENTADD3_DC906D28')}
          isChosen={kind === 'general'}
          onPress={() => choose('general')}
        />
      )}
      {kind === 'general' && <GeneralEventFields form={form} missing={missing} onChange={writeForm} />}
      {asksForReward && <RewardWayCard form={form} />}
    </StepFrame>
  );
}

interface KindCardProps {
  label: string;
  text: string;
  isChosen: boolean;
  onPress: () => void;
}

/** Once chosen, it is one line that says at a press what it means. */
function KindCard({ label, text, isChosen, onPress }: KindCardProps) {
  const [isExplained, setIsExplained] = useState(false);
  return (
    <HighlightPressable
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityHint={text}
      aria-checked={isChosen}
      style={[pageStyles.option, styles.card, isChosen && pageStyles.optionChosen]}
      opacity={0.85}
      onPress={() => {
        setIsExplained(isChosen && !isExplained);
        if (!isChosen) onPress();
      }}
    >
      <Icon
        name={isChosen ? 'check-circle' : 'radio-button-unchecked'}
        color={isChosen ? EVENT_ADD_UI.primary : EVENT_ADD_UI.border}
      />
      <View style={styles.texts}>
        <Text style={[pageStyles.optionTitle, isChosen && pageStyles.optionTitleChosen]}>{label}</Text>
        {(!isChosen || isExplained) && <Text style={pageStyles.optionText}>{text}</Text>}
      </View>
      {isChosen && <Icon name={isExplained ? 'expand-less' : 'expand-more'} color={EVENT_ADD_UI.muted} />}
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1 },
});
