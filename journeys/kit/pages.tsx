/*
 * Offers a table of named pages, each a gallery that sets related controls side by side in their
 * different states: active and inactive, with and without a picture, with short and long texts.
 * The handlers mostly do nothing, so a press leaves the page as it is; the radio buttons in Form
 * and the first switch in Settings keep real state and can be operated. Two entries mount whole
 * tabs of the app instead of a gallery.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AccountTab } from '@/advertiser/waiting/AccountTab';
import * as signup from '@/auth/waiting/SignupButtons';
import IsolatedLocalCommunityTab from '@/community/waiting/IsolatedLocalCommunityTab';
import { BackButton, EditPreviewButton, EditSaveButton, NextButton } from '@/ui/controls/BottomButtons';
import { CustomRadioButton } from '@/ui/controls/CustomRadioButton';
import { FileUpload } from '@/ui/controls/FileUpload';
import { ProgressTitle, RequireText } from '@/ui/controls/FormTitles';
import { CancelButton, WhiteCancelButton } from '@/ui/controls/IconButtons';
import { Loading } from '@/ui/controls/Loading';
import { BasicProfileImage, ProfileImage } from '@/ui/controls/ProfileImage';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { Icon } from '@/ui/icons/Icon';
import { Logo } from '@/ui/pictures/Logo';
import { MoreListWithLoad, MoreListWithSwitch, MoreListWithText } from '@/ui/settings/SettingRows';
import { TopView } from '@/ui/settings/TopView';
import { eventRegistrationUi } from '@/ui/theme/metrics';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EventAddBalancedFooterActions } from '@/ui/workflow/EventAddBalancedFooterActions';
import { WorkflowStageProgress } from '@/ui/workflow/WorkflowStageProgress';

/**
 * One empty handler serves all the controls here, whatever arguments they pass: TypeScript accepts
 * a function that takes fewer parameters than its caller gives.
 */
const ignore = () => {};

/**
 * Centres its children on a line that wraps when the screen is too narrow. With `dark` the row
 * gets a deep background, which WhiteCancelButton needs to stand out; without it the background
 * stays unset and the page shows through.
 */
function Row({ children, dark = false }: { children: ReactNode; dark?: boolean }) {
  return (
    <View
      style={{
        flexDirection: 'row',
        flexWrap: 'wrap',
        alignItems: 'center',
        justifyContent: 'center',
        gap: 10,
        padding: 12,
        backgroundColor: dark ? '#171A2B' : undefined,
      }}
    >
      {children}
    </View>
  );
}

/**
 * Two modules export a NextButton and a BackButton. Those of the signup are reached through the
 * `signup` namespace, so both pairs can stand on one page without a clash of names. Where a button
 * appears twice, the flags differ: isActive given or left out, isPass true or false.
 */
function Buttons() {
  return (
    <View style={{ paddingVertical: 16, gap: 8 }}>
      <NextButton isAlone isActive text="이벤트 등록하기" onPress={ignore} />
      <NextButton isAlone text="필수 정보를 모두 입력해 주세요" onPress={ignore} />
      <Row>
        <BackButton onPress={ignore} />
        <NextButton isActive onPress={ignore} />
      </Row>
      <signup.NextButton isPass onPress={ignore} />
      <Row>
        <signup.BackButton onPress={ignore} />
        <signup.NextButton isHalf isPass={false} onPress={ignore} />
      </Row>
      <Row>
        <EditPreviewButton onPress={ignore} />
        <EditSaveButton isActive onPress={ignore} />
      </Row>
      <View style={{ backgroundColor: QUILLORA_TOKENS.colors.background, padding: 16, alignItems: 'center' }}>
        <FileUpload title="사업자등록증 올리기" desc="10MB 이하의 사진 파일을 올려 주세요." onPress={ignore} />
      </View>
      <Row>
        <CancelButton />
      </Row>
      <Row dark>
        <WhiteCancelButton onPress={ignore} />
      </Row>
    </View>
  );
}

function Form() {
  // Starts as the name of the first option. Both radio buttons get the same value and setter, so
  // they share one choice, and a new option needs a name that differs from the others to be told
  // apart.
  const [kind, setKind] = useState('방문 인증');
  return (
    <View style={{ paddingBottom: 24 }}>
      <ProgressTitle
        progress={3}
        maxProgress={9}
        title="손님에게 어떤 혜택을 드릴까요?"
        desc="이벤트에 참여한 손님이 받을 혜택을 알려 주세요. 나중에 언제든지 바꿀 수 있습니다."
      />
      <View style={{ paddingHorizontal: 24 }}>
        <RequireText text="혜택 이름" />
        <TextInput
          placeholder="예: 아메리카노 한 잔 더"
          style={{
            height: eventRegistrationUi.inputHeight,
            borderRadius: eventRegistrationUi.inputBorderRadius,
            borderWidth: 1,
            borderColor: QUILLORA_TOKENS.colors.border,
            paddingHorizontal: 14,
            fontSize: 16,
          }}
        />
        <CustomRadioButton
          name="방문 인증"
          desc="가게에서 100m 안에 들어온 손님에게 포인트를 드립니다."
          value={kind}
          setValue={setKind}
        />
        <CustomRadioButton
          name="퀴즈 맞히기"
          desc="영상을 끝까지 보고 퀴즈를 맞힌 손님에게 포인트를 드립니다."
          value={kind}
          setValue={setKind}
        />
      </View>
    </View>
  );
}

/**
 * Sets out pictures, icons and text sizes. The profile images cover three cases: the basic one, a
 * named image with isNullPhoto false, and null with isNullPhoto true. The last is also enlarged to
 * 88 by 88, where a radius of 44, half the side, keeps it a circle. Loading stands in a box 160
 * high, so that it has a bounded space to fill. The text sizes are keys of the typography tokens;
 * a line's height is its size times the shared factor, so a size of 20 with a factor of 1.5 would
 * give 30.
 */
function People() {
  return (
    <View style={{ padding: 16 }}>
      <Row>
        <BasicProfileImage />
        <ProfileImage imageUri="nobody" isNullPhoto={false} />
        <ProfileImage imageUri={null} isNullPhoto style={{ width: 88, height: 88, borderRadius: 44 }} />
      </Row>
      <Row>
        <Icon name="home" />
        <Icon name="card-giftcard" color={QUILLORA_TOKENS.colors.brandPrimary} />
        <Icon name="backspace-outline" family="ionicons" color={QUILLORA_TOKENS.colors.muted} />
        <Logo size={64} color={QUILLORA_TOKENS.colors.brandPrimary} />
      </Row>
      <View style={{ height: 160 }}>
        <Loading />
      </View>
      {(['display', 'heading', 'title', 'bodyLarge', 'body'] as const).map((size) => (
        <Text
          key={size}
          style={{
            fontSize: QUILLORA_TOKENS.typography[size],
            lineHeight: QUILLORA_TOKENS.typography[size] * QUILLORA_TOKENS.typography.lineHeight,
            fontWeight: '700',
          }}
        >
          우리 동네 혜택
        </Text>
      ))}
    </View>
  );
}

function Settings() {
  // Belongs to the first switch. Its changeValue may be called with or without a value: while isOn
  // is true, a call without an argument takes the default !isOn and turns it off, and a call with
  // true leaves it on. The second switch has a fixed value and an empty handler, so it stays off
  // however often it is pressed.
  const [isOn, setIsOn] = useState(true);
  return (
    <View>
      <TopView title="설정" />
      <TopView title="함께 이야기할 친구를 골라 주세요" isRightButton num={12} text="초대" />
      <MoreListWithText leftText="약관 및 정책" />
      <MoreListWithText leftText="휴대폰 번호" rightText="010-1000-0001" additionalText="변경" />
      <MoreListWithText leftText="앱 버전" rightText="1.0.0 (최신 버전입니다)" isButton={false} />
      <MoreListWithSwitch
        leftText="알림 받기"
        additionalText="이벤트와 채팅 소식을 휴대폰 알림으로 알려 드립니다. 밤 9시부터 아침 8시까지는 보내지 않아요."
        value={isOn}
        changeValue={(value = !isOn) => setIsOn(value)}
      />
      <MoreListWithSwitch leftText="화면 잠금" value={false} changeValue={ignore} />
      <MoreListWithLoad leftText="친구 목록 새로고침" onPressChild={ignore} />
      <MoreListWithLoad leftText="주소록에서 친구 찾는 중" isIndicated onPressChild={ignore} />
    </View>
  );
}

/**
 * The two progress bars differ in more than their number of steps: the first has a title and a
 * padding of 29, the same as the footers below, and the second leaves both to the component. The
 * footers show the next button without isNextActive, then with it and with a text of its own.
 */
function Workflow() {
  return (
    <View style={{ gap: 24, paddingBottom: 24 }}>
      <WorkflowStageProgress
        title="광고주 등록"
        steps={['휴대폰 인증', '비밀번호', '약관 동의']}
        currentStep={2}
        horizontalPadding={29}
      />
      <WorkflowStageProgress
        steps={['메뉴판 촬영', '사진 확인', '메뉴 읽기', '가격 확인', '키오스크 만들기', '마지막 확인']}
        currentStep={5}
      />
      <View style={{ paddingHorizontal: 29, gap: 12 }}>
        <EventAddBalancedFooterActions onBack={ignore} onNext={ignore} />
        <EventAddBalancedFooterActions onBack={ignore} onNext={ignore} isNextActive nextText="가입 완료" />
      </View>
    </View>
  );
}

export const pages: Record<string, () => ReactNode> = {
  buttons: Buttons,
  form: Form,
  people: People,
  settings: Settings,
  workflow: Workflow,
  neighbours: IsolatedLocalCommunityTab,
  // AccountTab needs a way to log out, so it is wrapped here. The given function resolves at once
  // and ends no session.
  account: () => <AccountTab userLogOut={async () => {}} />,
};
