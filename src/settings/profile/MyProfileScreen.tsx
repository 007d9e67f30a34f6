import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { startOwnRoom } from '@/chat/rooms/openRoom';
import { useAtomValue } from '@/core/atoms/hooks';
import {
  backgroundPhotoPathState,
  isBackgroundPhotoState,
  isPhotoState,
  nameState,
  nicknameState,
  photoPathState,
  profileMessageState,
} from '@/core/atoms/member';
import { confirm, tell, toast } from '@/core/notice';
import type { Picture } from '@/platform/pictures';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnce } from '@/ui/useOnce';
import { ActionCell, ProfileCard, ProfilePhoto } from './ProfileCard';
import { ProfileChangeMenu } from './ProfileChangeMenu';
import { ProfileText } from './ProfileText';
import { changePhoto, type OwnPhoto } from './profileChanges';

const CANCEL = '정말 사진 변경을 취소하시겠습니까? 취소 시, 변경된 내용은 반영되지 않습니다.';

export default function MyProfileScreen() {
  const navigation = useNavigation();
  const hasPhoto = useAtomValue(isPhotoState) !== '';
  const photo = useAtomValue(photoPathState);
  const hasBackground = useAtomValue(isBackgroundPhotoState) !== '';
  const background = useAtomValue(backgroundPhotoPathState);
  const name = useAtomValue(nameState);
  const nickname = useAtomValue(nicknameState) || name;
  const message = useAtomValue(profileMessageState) || '상태 메시지를 입력해주세요.';

  const [isEditing, setIsEditing] = useState(false);
  /** The profile photo that "완료" will send: null for the basic image, undefined while nothing is chosen. */
  const [chosen, setChosen] = useState<Picture | null>();
  const [menu, setMenu] = useState<OwnPhoto | null>(null);
  const { run, isWaiting: isSending } = useOnce();

  const stopEditing = () => {
    setChosen(undefined);
    setIsEditing(false);
  };
  const send = (which: OwnPhoto, picture: Picture | null) =>
    run(async (wait) => {
      const isChanged = await wait(changePhoto(which, picture));
      if (isChanged === false) void tell('사진을 바꾸지 못했어요', '잠시 후 다시 시도해 주세요.');
      if (isChanged && which === 'profile') stopEditing();
    });
  const submitTempImage = () => (chosen === undefined ? stopEditing() : void send('profile', chosen));
  const cancelChangeProfile = async () => {
    if (isSending) {
      // What is under way can't be taken back, but nobody has to wait for it.
      toast('사진을 계속 바꾸고 있어요.');
      return navigation.leave();
    }
    const isSure = chosen === undefined || (await confirm('사진 변경 취소', CANCEL, { yes: '네', no: '아니요' }));
    if (isSure) stopEditing();
  };
  useBackStop(isEditing, cancelChangeProfile);

  const startChatting = async () => {
    const topic = await startOwnRoom();
    if (!navigation.isFocused()) return;
    if (topic) navigation.finishWith('OwnChat', { topic });
    else if (topic === false) await tell('대화를 시작하지 못했어요', '잠시 후 다시 시도해 주세요.');
  };
  const choose = (picture: Picture | null) => {
    setMenu(null);
    if (menu === 'background') void send('background', picture);
    else setChosen(picture);
  };

  const stored = hasPhoto ? photo : '';
  return (
    <ProfileCard
      background={hasBackground ? background : ''}
      onClose={isEditing ? cancelChangeProfile : navigation.leave}
      corner={
        isSending ? (
          <ActivityIndicator accessibilityLabel="사진을 바꾸는 중" color="#fff" />
        ) : (
          isEditing && (
            <HighlightPressable opacity={0.5} hitSlop={10} style={styles.done} onPress={submitTempImage}>
              <Text style={styles.doneText}>완료</Text>
            </HighlightPressable>
          )
        )
      }
      actions={
        <>
          <ActionCell
            icon={{ name: 'chat-bubble-outline' }}
            label="나와 채팅"
            disabled={isEditing}
            onPress={startChatting}
          />
          <ActionCell
            icon={{ name: 'photo-camera' }}
            label="프로필 사진 변경"
            disabled={isEditing}
            onPress={async () => setIsEditing(true)}
          />
        </>
      }
    >
      <View>
        <ProfilePhoto address={chosen === null ? '' : (chosen?.uri ?? stored)} zoomedAddress={stored} />
        {isEditing && (
          <EditBadge label="프로필 사진 고르기" disabled={isSending} isOnPhoto onPress={() => setMenu('profile')} />
        )}
      </View>
      <ProfileText
        isName
        isUnderlined
        text={nickname}
        edit={
          isEditing
            ? undefined
            : { label: '사용자명 수정', onPress: () => navigation.navigate('ChangeUserText', { type: 'nickName' }) }
        }
      />
      <ProfileText
        isUnderlined
        text={message}
        edit={
          isEditing
            ? undefined
            : {
                label: '상태 메시지 수정',
                onPress: () => navigation.navigate('ChangeUserText', { type: 'stateMessage' }),
              }
        }
      />
      {isEditing && <EditBadge label="배경 사진 고르기" disabled={isSending} onPress={() => setMenu('background')} />}
      {menu && (
        <ProfileChangeMenu
          title={menu === 'profile' ? '프로필 사진 변경' : '배경 사진 변경'}
          crop={menu === 'profile' ? [1, 1] : 'free'}
          onChoose={choose}
          onClose={() => setMenu(null)}
        />
      )}
    </ProfileCard>
  );
}

interface EditBadgeProps {
  label: string;
  disabled: boolean;
  /** At the photo's corner, not at the screen's. */
  isOnPhoto?: boolean;
  onPress: () => void;
}

const EditBadge = ({ label, disabled, isOnPhoto = false, onPress }: EditBadgeProps) => (
  <HighlightPressable
    accessibilityLabel={label}
    disabled={disabled}
    opacity={0.7}
    hitSlop={4}
    style={[styles.badge, isOnPhoto ? styles.onPhoto : styles.onBackground]}
    onPress={onPress}
  >
    <Icon name={isOnPhoto ? 'photo-camera' : 'wallpaper'} size={20} />
  </HighlightPressable>
);

const styles = StyleSheet.create({
  done: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  doneText: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: '#fff' },
  badge: {
    position: 'absolute',
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: '#fff',
  },
  onPhoto: { right: -8, bottom: 8 },
  onBackground: { right: 16, bottom: 16 },
});
