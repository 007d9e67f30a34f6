/*
 * Shows an advertiser's shop and lets them change it in place. The outer screen reads the route
 * and the member's id, and the inner one gets shop, editing state and actions from useShop. Until
 * a shop is there, it shows loading or the reason why there is none. Editing turns the same page
 * into a form: the top bar switches from edit to save, and the ways out of it run through
 * stopEditing, so that changes aren't lost unasked.
 */
import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { toast } from '@/core/notice';
import type { MemberId } from '@/core/records/member';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { BarRoom } from '@/ui/controls/BarRoom';
import { Loading } from '@/ui/controls/Loading';
import { confirmLoss } from '@/ui/dialog/confirmLoss';
import type { ScreenProps } from '@/ui/navigation/route';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { EmptyState, ErrorState } from '@/ui/workspaceKit/states';
import { CompanyRegistrationPanel } from './CompanyRegistrationPanel';
import { OwnerVerification, PromotionChannels, ShopDetails, ShopHero, UsageNotice } from './InformationCards';
import { InformationForm } from './InformationForm';
import { informationStyles as styles } from './informationStyles';
import type { NoShop } from './shopRequests';
import { isShop, useShop } from './useShop';

/** Another member's login leaves nothing of the former one's on the screen. */
export default function AdvertiserManageScreen({ route }: ScreenProps<'AdvertiserManage'>) {
  const myId = useAtomValue(idState);
  const { editStoreInfo, source } = route.params ?? {};
  // A changed key makes React drop the old Information with its state and refs and mount a new
  // one, instead of passing the new id to the old one.
  return (
    <Information
      key={myId}
      myId={myId}
      comesToEdit={editStoreInfo === true}
      comesForPapers={source === 'advertiser_dashboard_certificate'}
    />
  );
}

interface InformationProps {
  myId: MemberId;
  /** The member has asked elsewhere to change the shop's details: giving up leads back there. */
  comesToEdit: boolean;
  /** They have come to hand in a certificate, which else stands below the shop. */
  comesForPapers: boolean;
}

function Information({ myId, comesToEdit, comesForPapers }: InformationProps) {
  const navigation = useNavigation();
  const isAdvertiser = useAtomValue(isAdvertiserState) === true;
  const scroller = useRef<ScrollViewInstance>(null);
  // A ref and not state, because the position is needed only when scrolling and shouldn't cause a
  // render.
  const shopTop = useRef(0);
  const { shop, isEditing, isSaving, hasChanges, load, edit, change, changeLogo, cancel, save } = useShop(
    myId,
    comesToEdit,
  );
  const leaveSaving = () => {
    // What is under way can't be taken back, but nobody has to wait for it.
    toast('가게 정보를 계속 저장하고 있어요.');
    navigation.leave();
  };
  // The order matters. A running save goes first, as its changes aren't lost and need no question.
  // Otherwise unsaved changes have to be given up explicitly, and a refusal keeps the form open.
  // After that, whoever came just to edit goes back, and anybody else sees the shop again.
  const stopEditing = async () => {
    if (isSaving) leaveSaving();
    else if (hasChanges && !(await confirmLoss())) return;
    else if (comesToEdit) navigation.leave();
    else cancel();
  };
  // Active only while editing, so that going back asks the same question as the close button;
  // otherwise back works as usual.
  useBackStop(isEditing, () => void stopEditing());
  const startEditing = () => {
    edit();
    // They may have read on, or come for the companies above.
    scroller.current?.scrollTo({ y: shopTop.current });
  };

  // Stands below the hooks, which have to run in the same order on every render. Beyond it shop is
  // a real one: no value yet means loading, and a NoShop carries its reason.
  if (!isShop(shop)) {
    const register = () => navigation.push('EventAdd0', { registrationKind: 'shop', source: 'reward_market', myId });
    return (
      <View style={styles.container}>
        <TopView title="광고주 관리" />
        {shop ? <Missing shop={shop} onRetry={load} onRegister={register} onLeave={navigation.leave} /> : <Loading />}
      </View>
    );
  }
  // Either sign is enough: the member's state may not say so yet while the shop already comes from
  // the server.
  const isRegistered = isAdvertiser || shop.source === 'server';
  // The company panel appears once, above the shop for those who came for it and else near the
  // end. The logo can be changed only while editing, and the promotion channels are hidden then.
  return (
    <AboveKeyboard style={styles.container}>
      <TopView
        title="광고주 관리"
        isModal={isEditing}
        closeModal={stopEditing}
        isRightButton
        text={isEditing ? '저장' : '수정'}
        onPress={isEditing ? save : startEditing}
      />
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.advertiserPageContent}
      >
        {comesForPapers && <CompanyRegistrationPanel shop={shop} />}
        <View
          style={styles.advertiserPageSection}
          onLayout={({ nativeEvent }) => {
            // Measured on each layout, since the company panel above can move the shop down.
            // Without that panel the shop comes first in the content.
            shopTop.current = nativeEvent.layout.y;
          }}
        >
          <ShopHero shop={shop} isRegistered={isRegistered} onChangeLogo={isEditing ? changeLogo : undefined} />
          {isEditing && (
            <InformationForm shop={shop} isSaving={isSaving} onChange={change} onCancel={stopEditing} onSave={save} />
          )}
        </View>
        <UsageNotice />
        <ShopDetails shop={shop} />
        <OwnerVerification shop={shop} isRegistered={isRegistered} />
        {!isEditing && <PromotionChannels shop={shop} />}
        {!comesForPapers && <CompanyRegistrationPanel shop={shop} />}
        <BarRoom />
      </ScrollView>
    </AboveKeyboard>
  );
}

interface MissingProps {
  shop: NoShop;
  onRetry: () => void;
  onRegister: () => void;
  onLeave: () => void;
}

/**
 * Registering is offered only where the shop is known to be unregistered. Any other reason leads
 * to a retry, so a failed request doesn't invite somebody to register a shop that they may already
 * have.
 */
function Missing({ shop: { why, message }, onRetry, onRegister, onLeave }: MissingProps) {
  return (
    <View style={styles.advertiserPageContent}>
      {why === 'unregistered' ? (
        <>
          <EmptyState title="아직 등록된 가게가 없어요" description={message} />
          <PrimaryCTA icon="storefront" label="가게 등록하기" onPress={onRegister} />
        </>
      ) : (
        <>
          <ErrorState title="광고 정보를 불러올 수 없습니다" description={message} />
          <PrimaryCTA icon="refresh" label="다시 시도" onPress={onRetry} />
        </>
      )}
      <PrimaryCTA secondary icon="arrow-back" label="돌아가기" onPress={onLeave} />
    </View>
  );
}
