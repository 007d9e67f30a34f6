/*
 * Runs the sale step for an event about a kiosk's menu item, and falls back to OfferStep for other
 * events. MenuSale leads through two decisions in order: the sale condition, then the audience,
 * which is skipped where the offer's words already limit who gets it. Each decision is stored as
 * the key of what was agreed to and compared with the form's present key, so a later change undoes
 * it without further bookkeeping. The way on stays blocked until both hold.
 */
import { useEffect, useState } from 'react';
import { speakNaturalKorean } from '@/core/speech/speak';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import { confirmOffer } from '@/eventForm/offer/offerChecks';
import { termsOf } from '@/eventForm/offer/offerOf';
import { offerKindOf, sellsNewProduct } from '@/eventForm/offer/offerSubject';
import { audienceKeyOf, beginMenuSale, chooseAudience, recordSale, saleKeyOf } from '@/eventForm/offer/saleCondition';
import { useForm } from '@/eventForm/useForm';
import { LineButton } from '@/ui/controls/LineButton';
import type { ScreenProps } from '@/ui/navigation/route';
import { KioskStepCard } from '../../frame/KioskStepCard';
import { StepFrame } from '../../frame/StepFrame';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import type { StepRoute } from '../../parts/stepOrder';
import { settleTitle } from '../title/settleTitle';
import { BenefitAudienceCard } from './BenefitAudienceCard';
import { OfferedMenus } from './OfferedMenus';
import OfferStep from './OfferStep';
import { RewardWayCard } from './RewardWayCard';
import { SaleConditionCard } from './SaleConditionCard';
import { sellNothing } from './sellNothing';

/** The title may have named something that no kiosk sells, or nothing to sell at all. */
const isOfKiosk = (form: RegistrationForm): boolean => offerKindOf(form) === 'menu' && !sellsNewProduct(form);

/** The third step of who comes from their kiosk. */
export default function MenuSaleStep(props: ScreenProps<StepRoute>) {
  // Read once when the step opens: a later change in the form doesn't swap the screen under the
  // advertiser, and tellNews is what leaves the sale.
  const [isSale, setIsSale] = useState(() => isOfKiosk(readForm()));
  // The form is changed first, so OfferStep already finds the event without a sale when it mounts.
  const tellNews = () => {
    sellNothing();
    setIsSale(false);
  };
  return isSale ? <MenuSale {...props} onNews={tellNews} /> : <OfferStep {...props} />;
}

interface MenuSaleProps extends ScreenProps<StepRoute> {
  /** For who sells nothing. */
  onNews: () => void;
}

/** How the menu item that the shop approved on its kiosk is sold, and to whom: two decisions, one after the other. */
function MenuSale({ route, onNews }: MenuSaleProps) {
  const flow = useRegistrationOrchestrator(route);
  const form = useForm();
  // Holds a key and not a flag. If the form moves from condition A to B after A was decided, the
  // keys differ and the decision is open again; back at A, it counts once more.
  const [decidedSale, setDecidedSale] = useState('');
  const [decidedAudience, setDecidedAudience] = useState('');
  useEffect(beginMenuSale, []);

  const isSaleDecided = decidedSale === saleKeyOf(form);
  /** Its words say already who gets it. */
  const isForSome = termsOf(form).who === 'some';
  // Depends on the sale as well, so changing the condition also reopens the audience, even though
  // its own key may still match.
  const isAudienceDecided = isSaleDecided && decidedAudience === audienceKeyOf(form);
  const undecided = !isSaleDecided
    ? '판매 조건을 결정해 주세요.'
    : isAudienceDecided
      ? ''
      : '제공 대상을 결정해 주세요.';

  const decideAudience = () => {
    // Reads the form afresh, since decideSale may have called chooseAudience a moment before, and
    // the form of this render wouldn't have that change yet.
    setDecidedAudience(audienceKeyOf(readForm()));
    void speakNaturalKorean(recordSale(), { rate: 0.98, pitch: 1 });
  };
  const decideSale = () => {
    setDecidedSale(saleKeyOf(form));
    // For an offer to everybody the audience card appears next. Where the words name some
    // customers, a limit on their number isn't asked for: the audience is set to unlimited and
    // decided in the same press.
    if (!isForSome) return;
    chooseAudience('unlimited');
    decideAudience();
  };
  // The offer is confirmed before the title is settled, and the flow moves on only if settleTitle
  // gives a truthy result; otherwise the advertiser stays on this step.
  const goOn = async () => {
    confirmOffer();
    if (await settleTitle()) await flow.goNext();
  };

  // A refusal from the flow is shown before the step's own missing decision. Without a confirmed
  // regular price, the menus stand in place of the sale condition, so that a dish can be picked
  // first.
  return (
    <StepFrame
      flow={flow}
      obstacle={flow.refusal || undecided}
      onNext={() => void goOn()}
      question=""
      narration="onRequest"
      nextText="다음 단계"
      showExecutivePreview={false}
    >
      <KioskStepCard
        flow={flow}
        tag="판매 조건 선택"
        title="고객에게 제공할 판매 방식을 선택해 주세요"
        text="가격 할인, 1+1, 2+1, 무료 제공 중 한 가지를 고를 수 있어요."
        stages={['✓ 제목 확인', '3 판매 방식', '4~11 등록 완성']}
        current={1}
      />
      {form.kioskConfirmedRegularPrice ? (
        <SaleConditionCard
          form={form}
          isDecided={isSaleDecided}
          next={isForSome ? '아래 버튼을 눌러 진행하세요.' : '이제 누구에게 제공할지 선택해 주세요.'}
          onDecide={decideSale}
        />
      ) : (
        <OfferedMenus flow={flow} returnTo="EventAdd3" chosen={null} isNext />
      )}
      {isSaleDecided && !isForSome && (
        <BenefitAudienceCard
          form={form}
          isDecided={isAudienceDecided}
          onDecide={decideAudience}
          onUnclear={() => setDecidedAudience('')}
        />
      )}
      {isAudienceDecided && <RewardWayCard form={form} />}
      {!isSaleDecided && <LineButton text="팔지 않고 소식만 알리기" onPress={onNews} />}
    </StepFrame>
  );
}
