import { LONGEST_MESSAGE } from '@/core/chat/messageContent';
import { StoreVoiceInput } from '@/ui/controls/StoreVoiceInput';
import { TextInput } from '@/ui/controls/TextInput';
import type { MessageFavorite } from '../favourites';
import { buildMessageDraft, faultOfLink, INVITE_TONES, LONGEST_DETAILS, MESSAGE_PURPOSES } from '../messageDraft';
import { Choices, fieldStyle, Heading, MessageButton, Note } from '../parts';
import { type Draft, textOfDraft } from './draft';

interface WriteStepProps {
  draft: Draft;
  /** Also says how it went. */
  change: (changes: Partial<Draft>, status?: string) => void;
  locked: boolean;
  favorites: MessageFavorite[];
  onSaveFavorite: () => void;
}

/** What is missing where no message can be made; null where one can. */
function missingForText(draft: Draft): 'details' | 'other' | null {
  try {
    buildMessageDraft(draft);
    return null;
  } catch (error) {
    return error instanceof Error && error.message === 'MESSAGE_DETAILS_REQUIRED' ? 'details' : 'other';
  }
}

export function WriteStep({ draft, change, locked, favorites, onSaveFavorite }: WriteStepProps) {
  const message = textOfDraft(draft);
  const isInvitation = draft.purpose === 'invite';
  const linkFault = faultOfLink(draft.link);
  /** Writes the message anew with these changes, and says whether that could be done. */
  const rebuild = (changes: Partial<Draft>, made: string, failed: string) =>
    change({ ...changes, written: null }, missingForText({ ...draft, ...changes }) ? failed : made);

  const makeDraft = () => {
    const missing = missingForText(draft);
    if (!missing) change({ written: null }, '문장을 준비했어요. 맞는지만 확인해 주세요.');
    else {
      const hint =
        missing === 'details' ? '어떤 소식인지 한 줄만 적어 주세요.' : '내용과 홈페이지 주소를 확인해 주세요.';
      change({}, hint);
    }
  };

  return (
    <>
      {isInvitation && (
        <MessageButton
          label="★ 자주 쓰는 초대장 · 가입 안내"
          disabled={locked}
          onPress={() =>
            change(
              { details: '', link: '', tone: 'friendly', written: null },
              '가입 안내가 담긴 기본 초대장을 준비했어요. 언제든 다시 사용할 수 있어요.',
            )
          }
        />
      )}
      {favorites.length > 0 && <Heading text="내 즐겨찾기" />}
      {favorites.map(({ label, body }) => (
        <MessageButton
          key={body}
          oneLine
          label={`★ ${label}`}
          disabled={locked}
          onPress={() => change({ written: body }, `${label} 문장을 불러왔어요.`)}
        />
      ))}
      {isInvitation && (
        <Choices
          choices={INVITE_TONES}
          chosen={draft.tone}
          disabled={locked}
          onChoose={(tone) => rebuild({ tone }, '초대 문장을 바꿨어요.', '내용과 링크를 확인해 주세요.')}
        />
      )}
      <Heading text="어떤 소식을 보낼까요?" />
      <Choices
        paired
        choices={MESSAGE_PURPOSES}
        chosen={draft.purpose}
        disabled={locked}
        onChoose={(purpose) => change({ purpose, written: null })}
      />
      <Heading text="하고 싶은 말만 적어 주세요" />
      <StoreVoiceInput
        label="전할 소식"
        example="오늘 새 메뉴가 나왔어요"
        disabled={locked}
        onApply={(heard) =>
          rebuild(
            { details: heard.slice(0, LONGEST_DETAILS) },
            '말씀하신 소식으로 문장을 준비했어요. 맞는지 확인해 주세요.',
            '말씀하신 내용을 넣었어요. 링크를 확인해 주세요.',
          )
        }
      />
      <TextInput
        accessibilityLabel="알릴 소식"
        placeholder={isInvitation ? '비워 두면 초대 문장을 준비해요' : '예: 오늘 새 메뉴가 나왔어요'}
        multiline
        maxLength={LONGEST_DETAILS}
        editable={!locked}
        value={draft.details}
        onChangeText={(details) => change({ details, written: null })}
        style={[fieldStyle.field, fieldStyle.long, locked && fieldStyle.locked]}
      />
      <TextInput
        accessibilityLabel="소식 링크 선택 입력"
        placeholder="링크가 있으면 넣어 주세요 (선택)"
        autoCapitalize="none"
        autoCorrect={false}
        inputMode="url"
        editable={!locked}
        value={draft.link}
        onChangeText={(link) => change({ link, written: null })}
        style={[fieldStyle.field, locked && fieldStyle.locked]}
      />
      {linkFault !== '' && <Note text={linkFault} />}
      <MessageButton
        label={message ? '문장 다시 만들기' : '문장 만들어 주세요'}
        disabled={locked}
        onPress={makeDraft}
      />
      {/* A message that its writer has emptied keeps its field, or they would lose it while writing. */}
      {(message || draft.written !== null) && (
        <>
          <Heading text="이렇게 보내요" />
          <TextInput
            accessibilityLabel="보낼 문장 수정"
            multiline
            maxLength={LONGEST_MESSAGE}
            editable={!locked}
            value={message}
            onChangeText={(written) => change({ written })}
            style={[fieldStyle.field, fieldStyle.message, locked && fieldStyle.locked]}
          />
          <MessageButton label="☆ 이 문장 즐겨찾기에 저장" disabled={locked} onPress={onSaveFavorite} />
        </>
      )}
    </>
  );
}
