/*
 * Shows members what is known of their account and lets them change its picture, reset the
 * password or leave the service. The identity is loaded once by the screen and handed to the card,
 * so the name, the number and the card draw on the same values. The picture and the withdrawal
 * keep their own state and work apart from it. Leaving goes through a warning that counts up what
 * would be lost, and the server is asked only after the member has agreed to it.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, isPhotoState, nicknameState, pointState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { useAnswer } from '@/core/loading';
import { confirm, tell } from '@/core/notice';
import { loadAccountProfileImage } from '@/core/storage/signupProfile';
import { formatPhoneDisplay } from '@/core/text/phoneNumbers';
import { BarRoom } from '@/ui/controls/BarRoom';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Picture } from '@/ui/controls/Picture';
import { ProfileImage } from '@/ui/controls/ProfileImage';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnce } from '@/ui/useOnce';
import { StatusChip, SurfaceCard } from '@/ui/workspaceKit/cards';
import { chooseAccountImage } from './accountImage';
import { formatIdentityBirthDate, formatIdentityGender } from './identity';
import { loadMoneyLeft, UNKNOWN_MONEY, warningOf } from './leavingLoss';
import { useAccountIdentity } from './useAccountIdentity';
import { withdraw } from './withdrawal';

/**
 * Stands wherever a value is still empty, whether it is being loaded or isn't known at all.
 */
const UNKNOWN = '확인 전';

/** Numbers are given to others, who can prove then that they have them. */
const NUMBER_NOTE =
  '휴대전화번호 아이디는 본인인증 후 변경할 수 없습니다. 번호를 바꾸거나 해지하기 전에 포인트를 출금하고 탈퇴해 주세요. 번호를 새로 받은 사람이 이 계정을 열 수 있어요.';

export default function AccountInfoManageScreen() {
  const identity = useAccountIdentity();
  // Trimmed so that a nickname of blanks counts as none. The name shown is the owner's, then the
  // nickname, then the general word for a member.
  const nickname = useAtomValue(nicknameState).trim();
  const loginId = formatPhoneDisplay(identity.phone) || UNKNOWN;
  return (
    <View style={styles.page}>
      <TopView title="내 계정" />
      <ScrollView contentContainerStyle={styles.content}>
        <AccountImage />
        <Section title="이름">
          <Text selectable style={styles.value}>
            {identity.ownerName || nickname || '회원'}
          </Text>
        </Section>
        <IdentityCard identity={identity} />
        <Section title="아이디(휴대전화번호)" note={NUMBER_NOTE}>
          <Text selectable style={styles.value}>
            {loginId}
          </Text>
          <View>
            <StatusChip label="본인인증" tone="success" />
          </View>
        </Section>
        <Withdrawal />
        <BarRoom />
      </ScrollView>
    </View>
  );
}

/**
 * The picture kept on this phone goes first. Without one, ProfileImage draws the member's photo by
 * their id, or is told that there is none.
 */
function AccountImage() {
  const id = useAtomValue(idState);
  const hasPhoto = useAtomValue(isPhotoState) !== '';
  // Null both until the stored picture has been read and when there is none, so ProfileImage is
  // what shows at first.
  const [image, setImage] = useState<string | null>(null);
  useEffect(() => {
    void loadAccountProfileImage().then(setImage);
  }, []);
  const choose = async () => {
    try {
      const chosen = await chooseAccountImage();
      // Null means that nothing new was chosen, and the present picture stays. A picture that
      // couldn't be stored is shown all the same, since chooseAccountImage swallows that failure;
      // it then lasts only as long as this component.
      if (chosen) setImage(chosen);
    } catch {
      await tell('사진을 가져오지 못했어요', '다른 사진을 골라 주세요.');
    }
  };
  return (
    <HighlightPressable accessibilityLabel="프로필 이미지 선택" opacity={0.6} style={styles.picture} onPress={choose}>
      {image ? (
        <Picture source={image} contentFit="cover" style={styles.photo} />
      ) : (
        <ProfileImage imageUri={String(id)} isNullPhoto={!hasPhoto} style={styles.photo} />
      )}
      <Text style={styles.link}>프로필 이미지 변경</Text>
    </HighlightPressable>
  );
}

interface SectionProps {
  title: string;
  note?: string;
  children: ReactNode;
}

/**
 * The children sit side by side in the box, as it is a row; the note goes below it and is left out
 * when there is none.
 */
const Section = ({ title, note, children }: SectionProps) => (
  <View style={styles.section}>
    <Text role="heading" style={styles.heading}>
      {title}
    </Text>
    <View style={styles.box}>{children}</View>
    {note && <Text style={styles.note}>{note}</Text>}
  </View>
);

function IdentityCard({ identity }: { identity: ReturnType<typeof useAccountIdentity> }) {
  const navigation = useNavigation();
  // hasPassword has three outcomes: true, false, and anything else for not known yet. That is why
  // false is compared for outright below; a plain test would tell members whose state is still
  // unknown that they have no password.
  const { cameByKakao, hasPassword } = identity;
  // Pairs of label and value, the label being the key as well. Both formatters return text for
  // whatever they get: 19940512 becomes 1994-05-12 and F becomes 여자, while an empty value stays
  // empty and is then shown as UNKNOWN.
  const lines = [
    ['이름', identity.ownerName],
    ['인증 휴대전화', formatPhoneDisplay(identity.phone)],
    ['생년월일', formatIdentityBirthDate(identity.birthDate)],
    ['성별', formatIdentityGender(identity.gender)],
    ['통신사', identity.carrier],
  ];
  return (
    <SurfaceCard>
      <View>
        <Text role="heading" style={styles.heading}>
          {cameByKakao ? '카카오 계정 정보' : '가입 정보'}
        </Text>
        <Text style={styles.note}>
          {cameByKakao ? '카카오에서 동의한 정보 · 읽기 전용' : '휴대전화 번호만 확인됨 · 읽기 전용'}
        </Text>
      </View>
      <View style={styles.lines}>
        {lines.map(([label, value]) => (
          <Text key={label} selectable style={styles.line}>
            {`${label}: ${value || UNKNOWN}`}
          </Text>
        ))}
        <Text
          style={styles.line}
        >{`비밀번호: ${hasPassword ? '설정됨 · 안전하게 보호됨' : hasPassword === false ? '아직 없음' : '설정 상태 확인 전'}`}</Text>
      </View>
      <Text style={styles.note}>
        {cameByKakao ? '카카오 정보는 다음 로그인 동의 후 갱신됩니다.' : '가입 정보는 임의로 수정할 수 없습니다.'}
      </Text>
      <LineButton
        text="비밀번호 재설정"
        onPress={() => navigation.navigate('AuthForPasswordReset', { phone: identity.phone })}
      />
    </SurfaceCard>
  );
}

/**
 * Until the amounts have come, UNKNOWN_MONEY stands in for them. It counts as refundable with an
 * unknown balance, so a hasty member is warned of too much rather than too little.
 */
function Withdrawal() {
  const { run, isWaiting: isBusy } = useOnce();
  const isAdvertiser = useAtomValue(isAdvertiserState) === true;
  // Known before it is asked about: once the server has deleted an account, it answers nothing more.
  const [left = UNKNOWN_MONEY] = useAnswer('money left', loadMoneyLeft, ({ isWhole }) => isWhole);
  // The whole course, question included, runs inside run, and only the request to the server is
  // passed to wait.
  const confirmWithdrawal = () =>
    run(async (wait) => {
      // An unknown balance stays null for an advertiser, whose warning then names it without a
      // sum. For anybody else it becomes 0, which leaves the paragraph out, so they don't read
      // about advertising money they never had. A known balance is kept in both cases, even a 0,
      // because ?? replaces only null and undefined.
      const prepaid = left.prepaid ?? (isAdvertiser ? null : 0);
      // The points are read at the press and not subscribed to, so the warning has the latest
      // number and the button doesn't render again with every change.
      const warning = warningOf(readAtom(pointState), { ...left, prepaid });
      if (!(await confirm('회원탈퇴 확인', warning, { yes: '탈퇴하기', destructive: true }))) return;
      // What comes back is the reason for a refusal, to be shown as it is. An empty answer means
      // success, after which there is nothing left to do here.
      const refusal = await wait(withdraw());
      if (refusal) await tell('회원탈퇴 실패', refusal);
    });
  return (
    <HighlightPressable
      accessibilityLabel="회원탈퇴"
      disabled={isBusy}
      opacity={0.6}
      style={styles.withdrawal}
      onPress={confirmWithdrawal}
    >
      <Text style={styles.withdrawalText}>{isBusy ? '탈퇴 처리 중…' : '회원탈퇴'}</Text>
    </HighlightPressable>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

/**
 * The radius of the photo, 46, is half its side of 92, which makes it a circle; change the two
 * together.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { ...listColumn, gap: spacing.xl, padding: spacing.lg },
  picture: { alignSelf: 'center', alignItems: 'center', gap: spacing.sm },
  photo: { width: 92, height: 92, borderRadius: 46 },
  link: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.secondary },
  section: { gap: spacing.sm },
  heading: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  box: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
    // In white they would pass for fields to type in.
    backgroundColor: colors.disabledSurface,
  },
  value: { flex: 1, fontSize: 16, lineHeight: 24, color: colors.ink },
  note: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  lines: { gap: spacing.xs },
  line: { fontSize: 15, lineHeight: 23, color: colors.ink },
  withdrawal: {
    alignSelf: 'center',
    minWidth: 160,
    minHeight: layout.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
  withdrawalText: { fontSize: 14, lineHeight: 21, textDecorationLine: 'underline', color: colors.muted },
});
