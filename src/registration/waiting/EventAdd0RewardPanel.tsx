/*
 * Lets an advertiser begin an event from a scanned menu board, or go on by typing. A scan moves
 * the panel through its photo, banner, busy flag and board; once a board is stored, the dialog
 * that follows and the button in `KioskCard` both lead through `goOn` to the third step. The
 * footer skips all this and opens the first step with the route's own params. `LogoCard` stands
 * apart: it reads the logo from the form and reports back through the banner alone.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { CHECK_CONNECTION } from '@/core/http/failureReason';
import { gotNoAnswer } from '@/core/http/request';
import { toldReason } from '@/core/http/toldReason';
import { ask, tell, toast } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { readRows, readText } from '@/core/values/read';
import { FloatingFooter } from '@/eventForm/components/FloatingFooter';
import { chooseLogo } from '@/eventForm/media/uploadLogo';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useFormField } from '@/eventForm/useForm';
import { UnreadableBoard } from '@/menu/analyzeMenuBoard';
import { pickMenuBoardImageUri } from '@/menu/menuPhotos';
import { type MenuBoard, readMenuBoard } from '@/menu/waiting/readMenuBoard';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { EventAddExecutivePreviewStrip } from '../frame/EventAddExecutivePreviewStrip';
import { StepHead } from '../frame/StepHead';
import { jumpToRegistrationStep } from '../funnel/stepMoves';
import { useEventAddDraftScreen } from '../funnel/useEventAddDraftScreen';
import { beginWithSampleEvent } from './sampleEvent';
import { startByHand, startFromBoard } from './startFromBoard';

const GREETING = '메뉴판 사진 한 장이면 이벤트 초안을 만들어 드려요.';
const READING = '메뉴판을 읽고 있어요. 1분쯤 걸릴 수 있어요.';
const TITLE = '메뉴판 스캔';
/**
 * Limits the pictures only: a board of nine dishes draws six thumbnails, while the heading above
 * them still says 9.
 */
const THUMBNAILS = 6;

/**
 * Chooses the sentence that both the banner and the dialog show after a failed reading. The order
 * matters: a reason told by an `UnreadableBoard` wins, then a request that got no answer, then the
 * general sentence. An `UnreadableBoard` without a told reason falls through to the last two.
 */
function failureText(error: unknown): string {
  console.warn('[EVENTADD0_MENU_SCAN]', messageOf(error));
  const told = error instanceof UnreadableBoard && toldReason(error);
  if (told) return told;
  return gotNoAnswer(error) ? `${CHECK_CONNECTION}.` : '메뉴판을 읽지 못했어요. 다시 시도해 주세요.';
}

/** A start for advertisers: an event from one photo of the shop's menu board, a logo, or the first step. */
export function EventAdd0RewardPanel({ route }: ScreenProps<'EventAdd0'>) {
  const navigation = useNavigation();
  const params = route.params ?? {};
  const [banner, setBanner] = useState(GREETING);
  const [photo, setPhoto] = useState('');
  // Null before the first scan, during each reading and after a failed one, so the card offers its
  // button only for a board that was read in full.
  const [board, setBoard] = useState<MenuBoard | null>(null);
  const [isReading, setIsReading] = useState(false);
  useEventAddDraftScreen(route.name, params);
  // An effect event sees the params of the latest render, so the effect below can keep its empty
  // dependency list and run on mount, not again whenever the params object changes.
  const begin = useEffectEvent(() => beginWithSampleEvent(params));
  useEffect(() => begin(), []);

  // Shared by the dialog after a scan and by the card's button. The board comes in as an argument
  // because `scan` still holds the `board` of the render it began in, where the new one isn't
  // visible yet.
  const goOn = async (read: MenuBoard) => {
    const next = await startFromBoard(read, params);
    // An advertiser who has opened another page meanwhile stays there.
    if (navigation.isFocused()) navigation.navigate('EventAdd3', next);
  };
  const scan = async () => {
    const uri = await pickMenuBoardImageUri();
    // Without a picture nothing has been touched yet, so an earlier photo and its board stay on
    // the page.
    if (!uri) return;
    setPhoto(uri);
    // The earlier board has to go before the reading starts; otherwise the card would offer the
    // old menu beneath the new photo.
    setBoard(null);
    setBanner(READING);
    setIsReading(true);
    // The catch turns a rejection into its sentence, so this yields either a board or a string and
    // the busy flag is cleared in both cases. Without it, a failure would leave the scan and
    // footer buttons disabled.
    const read = await readMenuBoard(uri).catch(failureText);
    setIsReading(false);
    if (typeof read === 'string') {
      setBanner(read);
      // The board stays null here while the photo remains, and the scan button is active again for
      // another try.
      return tell(TITLE, read);
    }
    const { menuItems } = read.shop;
    const result = `메뉴 ${menuItems.length}개를 찾았어요. 대표 메뉴는 「${menuItems[0]?.name}」예요.`;
    setBoard(read);
    setBanner(result);
    // The board and banner are set before this check, so whoever has moved on to another page
    // misses only the dialog and can still continue from the card.
    if (!navigation.isFocused()) return;
    // The answer is the place of the pressed button, and 0 is the only one offered. Any other
    // answer leaves the panel as it is.
    if ((await ask('메뉴판을 읽었어요', result, [{ text: '이 메뉴로 이벤트 만들기' }])) === 0) await goOn(read);
  };

  return (
    <View style={pageStyles.screen}>
      <StepHead
        screen={route.name}
        kind="reward"
        title="이벤트 시작하기"
        onCancel={navigation.leave}
        rightSlot={<Text style={pageStyles.hint}>0 / 9</Text>}
        onStepPress={(step) => void jumpToRegistrationStep(navigation, route.name, step, params)}
      />
      <ScrollView contentContainerStyle={pageStyles.column}>
        <View style={pageStyles.infoBox}>
          <Text style={pageStyles.cardTitle}>Agentic AI 이벤트 도우미</Text>
          <Text role="status" aria-live="polite" style={pageStyles.infoText}>
            {banner}
          </Text>
        </View>
        <HighlightPressable
          accessibilityLabel="메뉴판 스캔하기"
          opacity={0.8}
          disabled={isReading}
          style={[pageStyles.option, pageStyles.optionChosen]}
          onPress={() => void scan()}
        >
          <Text style={styles.badge}>추천</Text>
          <Text style={pageStyles.optionTitle}>{isReading ? '분석 중…' : '메뉴판 스캔하기'}</Text>
          <Text style={pageStyles.optionText}>메뉴와 가격을 읽어 이벤트에 채워 드려요.</Text>
          {isReading && <ActivityIndicator color={EVENT_ADD_UI.primary} />}
        </HighlightPressable>
        {photo !== '' && <Picture accessibilityLabel="메뉴판 사진" source={{ uri: photo }} style={styles.photo} />}
        <KioskCard board={board} onContinue={goOn} />
        <LogoCard onChosen={setBanner} />
      </ScrollView>
      <FloatingFooter
        onBack={navigation.leave}
        onNext={() => navigation.navigate('EventAdd1', startByHand(params))}
        refusal=""
        isNextActive={!isReading}
        nextText="직접 입력하기"
      >
        <EventAddExecutivePreviewStrip />
      </FloatingFooter>
    </View>
  );
}

function KioskCard({
  board,
  onContinue,
}: {
  board: MenuBoard | null;
  onContinue: (board: MenuBoard) => Promise<void>;
}) {
  const shown = readRows(board?.kiosk, 'items');
  // Rows of the kiosk come first; the shop's menu serves only when there are none. With 0 kiosk
  // rows and 9 menu items the heading counts 9, but with 7 kiosk rows it counts 7, even if the
  // banner, which counts the shop's menu, says 9.
  const items = shown.length > 0 ? shown : (board?.shop.menuItems ?? []);
  return (
    <View style={pageStyles.card}>
      <Text style={pageStyles.fieldLabel}>키오스크 미리보기</Text>
      {board ? (
        <>
          <Text style={pageStyles.optionTitle}>{`${board.shop.businessName || '매장'} · 메뉴 ${items.length}개`}</Text>
          <View style={styles.thumbnails}>
            {items.slice(0, THUMBNAILS).map((item, place) => (
              <Thumbnail
                // biome-ignore lint/suspicious/noArrayIndexKey: a menu may name two dishes alike.
                key={place}
                name={readText(item, 'name')}
                uri={readText(item, 'imageUri', 'image')}
              />
            ))}
          </View>
          <HighlightPressable opacity={0.7} style={styles.button} onPress={() => void onContinue(board)}>
            <Text style={styles.buttonText}>이 메뉴로 이벤트 만들기</Text>
          </HighlightPressable>
        </>
      ) : (
        <Text style={pageStyles.cardSubtitle}>메뉴판을 스캔하면 손님이 볼 메뉴가 여기에 보여요.</Text>
      )}
    </View>
  );
}

/**
 * A dish without a picture gets a tile of the same size with the first two characters of its name:
 * 김치찌개 becomes 김치.
 */
const Thumbnail = ({ name, uri }: { name: string; uri: string }) =>
  uri ? (
    <Picture accessibilityLabel={name} source={{ uri }} style={styles.thumbnail} />
  ) : (
    <View style={[styles.thumbnail, styles.empty]}>
      <Text style={pageStyles.fieldLabel}>{name.slice(0, 2)}</Text>
    </View>
  );

function LogoCard({ onChosen }: { onChosen: (text: string) => void }) {
  const [logo] = useFormField('logo');
  // The whole choice counts as one run: the button is disabled and shows a spinner until it ends.
  // When `chooseLogo` gives nothing truthy, neither the banner nor a toast says anything.
  const [choose, isBusy] = useOnceAtATime(async () => {
    if (!(await chooseLogo())) return;
    onChosen('브랜드 로고를 등록했어요.');
    toast('브랜드 로고를 등록했어요.');
  });
  return (
    <View style={[pageStyles.card, styles.logoRow]}>
      {logo ? (
        <Picture accessibilityLabel="브랜드 로고" source={{ uri: logo }} style={styles.thumbnail} />
      ) : (
        <View style={[styles.thumbnail, styles.empty]}>
          <Text style={pageStyles.hint}>LOGO</Text>
        </View>
      )}
      <View style={styles.logoText}>
        <Text style={pageStyles.optionTitle}>브랜드 로고</Text>
        <Text style={pageStyles.optionText}>없어도 등록할 수 있어요.</Text>
      </View>
      <HighlightPressable opacity={0.7} disabled={isBusy} style={styles.button} onPress={choose}>
        {isBusy ? <ActivityIndicator color="#FFFFFF" /> : <Text style={styles.buttonText}>로고 올리기</Text>}
      </HighlightPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { fontSize: 12, lineHeight: 18, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  photo: { width: '100%', height: 120, borderRadius: 12 },
  thumbnails: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginVertical: 12 },
  thumbnail: { width: 56, height: 56, borderRadius: 12 },
  empty: { alignItems: 'center', justifyContent: 'center', backgroundColor: EVENT_ADD_UI.screenBg },
  logoRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logoText: { flex: 1 },
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.primaryText,
  },
  buttonText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: '#FFFFFF' },
});
