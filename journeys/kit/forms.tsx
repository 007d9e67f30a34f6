/*
 * Shows parts of the event form and of registration, each with just enough around it to work
 * alone. What a control hands back is made visible, as text on the page or as a toast, so that a
 * test can read it there. `OwnDraft` works on the shared form, whereas `Suggested` keeps its one
 * field in its own state.
 */
import { type ComponentType, useRef, useState } from 'react';
import { View } from 'react-native';
import { BusinessCardReview } from '@/advertiser/waiting/BusinessCardReview';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { toast } from '@/core/notice';
import {
  CopywriteRecommandBottomModal,
  IntroduceRecommandBottomModal,
  TitleRecommandBottomModal,
} from '@/eventForm/components/eventSuggestions';
import type { SuggestionHost } from '@/eventForm/components/SuggestionSheet';
import { writeForm } from '@/eventForm/formFields';
import { useForm } from '@/eventForm/useForm';
import { loadOwnDraft } from '@/registration/drafts/ownedDraft';
import { restoreDraft } from '@/registration/drafts/resumeDraft';
import { TemporarySaveButton } from '@/registration/drafts/TemporarySaveButton';
import { RewardMarketAddEvent } from '@/registration/entry/RegisterFab';
import { GeneralEventTypePicker } from '@/registration/frame/GeneralEventTypePicker';
import { RegisterActionBottomSheet } from '@/registration/waiting/RegisterActionBottomSheet';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';

/** A photo as a browser's picker hands it over: its address dies with the page. */
async function takePhoto(): Promise<string> {
  // Paints a small rectangle and turns it into a blob, so no image file is needed and each call
  // gives a new address.
  const canvas = Object.assign(document.createElement('canvas'), { width: 40, height: 30 });
  canvas.getContext('2d')?.fillRect(0, 0, 40, 30);
  return URL.createObjectURL(await (await fetch(canvas.toDataURL('image/png'))).blob());
}

/**
 * The buttons fill the form, the save button stands above them, and resuming loads the draft
 * again. The title and pictures shown come from the form, so they reveal what a resumed draft
 * brought back.
 */
function OwnDraft() {
  const form = useForm();
  const [route, setRoute] = useState('');
  const fill = async (title: string) => writeForm({ title, images: [{ uri: await takePhoto() }] });
  const resume = async () => {
    const draft = await loadOwnDraft();
    // The first entry that `restoreDraft` returns is shown as the route. Without a draft it reads
    // `none`, which differs from the empty text before resuming was tried.
    setRoute(draft ? restoreDraft(draft)[0] : 'none');
  };
  return (
    <View style={{ padding: 20, gap: 20 }}>
      <TemporarySaveButton />
      {['소금빵 반값', '소금빵 하나 더'].map((title) => (
        <HighlightPressable key={title} onPress={() => fill(title)}>
          <Text>{title} 쓰기</Text>
        </HighlightPressable>
      ))}
      <HighlightPressable onPress={resume}>
        <Text>이어 쓰기</Text>
      </HighlightPressable>
      <Text testID="form">{`${route} ${form.title}`}</Text>
      {form.images.map(({ uri }) => (
        <Picture key={uri} source={{ uri }} style={{ width: 40, height: 30 }} />
      ))}
    </View>
  );
}

/** A field that can be filled by a suggestion. */
function Suggested({ Sheet }: { Sheet: ComponentType<SuggestionHost> }) {
  // The sheet is opened through this handle, which is null until the sheet has mounted; a press
  // before that does nothing.
  const sheet = useRef<BottomSheetHandle>(null);
  // Serves both as keyword and as the target of `onApply`, so a title that was applied is the
  // keyword of the next request.
  const [text, setText] = useState('소금빵');
  return (
    <View style={{ padding: 20, gap: 20 }}>
      <HighlightPressable style={{ minHeight: 48 }} onPress={() => sheet.current?.present()}>
        <Text>추천받기</Text>
      </HighlightPressable>
      <Text testID="field">{text}</Text>
      <Sheet sheet={sheet} keyword={text} onApply={setText} />
    </View>
  );
}

export const forms: Record<string, () => React.ReactNode> = {
  // Switching to the other form only raises a toast, as there is no navigation to follow here.
  registerStart: () => (
    <View style={{ minHeight: 640 }}>
      <RegisterActionBottomSheet
        bottomSheetModalRef={{ current: null }}
        onSwitchToRewardMarket={() => toast('보상마켓')}
      />
      <RewardMarketAddEvent />
    </View>
  ),
  ownDraft: () => {
    // Written before `OwnDraft` is rendered, so that its first render already finds the member.
    writeAtom(idState, 1003);
    return <OwnDraft />;
  },
  title: () => <Suggested Sheet={TitleRecommandBottomModal} />,
  feature: () => <Suggested Sheet={CopywriteRecommandBottomModal} />,
  introduction: () => <Suggested Sheet={IntroduceRecommandBottomModal} />,
  news: () => (
    <View style={{ padding: 20 }}>
      <GeneralEventTypePicker />
    </View>
  ),
  // The toast joins the confirmed fields in the order in which the object holds them, and a test
  // compares the whole line.
  ownCard: () => (
    <View style={{ padding: 20 }}>
      <BusinessCardReview onConfirm={(fields) => toast(Object.values(fields).join(' · '))} />
    </View>
  ),
};
