/*
 * Tells whether the server has registered the skill that makes the pictures, and lets the member
 * ask again if not. The answer has three states that the view tells apart: undefined while it is
 * awaited, an empty text when nothing valid was found, and otherwise the version. Failures end in
 * the empty text too, so they can't disturb the rest of the panel.
 */
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { preparesCompanyPromotions, serverEnvironment } from '@/core/config/abilities';
import { useAnswer } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { loadMediaCapabilities } from './mediaCapabilities';
import { mediaPanelStyles } from './mediaPanelStyles';

/** The version that the server has registered; empty where it has none, or doesn't say. */
async function findSkill(): Promise<string> {
  try {
    const { eventStep4Skill: skill } = (await loadMediaCapabilities()) ?? {};
    // Every condition must hold. A skill of another environment, or one that submits by itself,
    // counts as not registered. A missing sha256 fails as well, since the pattern would test the
    // word "undefined".
    const isRegistered =
      skill?.registered === true &&
      skill.id === 'event-step4-ai-media' &&
      skill.environment === serverEnvironment &&
      skill.autoSubmit === false &&
      /^[\da-f]{64}$/.test(skill.sha256);
    return isRegistered ? skill.version : '';
  } catch (error) {
    console.warn('[EVENT_MEDIA_SKILL]', messageOf(error));
    return '';
  }
}

/** Whether the server has what makes the pictures of the fourth step. */
export function RegisteredEventMediaSkillStatus() {
  const ownerId = useAtomValue(idState);
  // Without a member, or where promotions aren't prepared, the server isn't asked and the empty
  // text is the answer.
  const [version, askAgain] = useAnswer(String(ownerId), async () =>
    ownerId && preparesCompanyPromotions ? findSkill() : '',
  );
  const isReady = Boolean(version);
  return (
    <>
      <Text role="status" aria-live="polite" style={[mediaPanelStyles.text, isReady && READY]}>
        {isReady && `4단계 스킬 서버 등록 확인 · ${version}`}
        {version === undefined && '4단계 스킬 서버 등록 확인 중…'}
        {version === '' && '스킬 등록 응답을 확인하지 못했어요. 현재 사진은 유지합니다.'}
      </Text>
      {version === '' && (
        <HighlightPressable opacity={0.6} style={mediaPanelStyles.link} onPress={askAgain}>
          <Text style={mediaPanelStyles.linkText}>스킬 서버 연결 다시 확인</Text>
        </HighlightPressable>
      )}
    </>
  );
}

const READY = { color: QUILLORA_TOKENS.colors.successDark };
