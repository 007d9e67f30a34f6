/*
 * Shows a gift emoticon and lets the member collect its points. The picture goes from loading to
 * moving to still, and a press on the still one starts the round again. Apart from that, the flags
 * in mirvoInfo decide the label, whether the server must be asked, and whether a press collects. A
 * long press opens the event page of a gift that has one.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Coins } from '@/chat/gifts/Coins';
import { eventOfGift, giftIdOf, isExistMirvoInfo, movingPictureOf, stillPictureOf } from '@/chat/gifts/gift';
import { type Collected, checkGift, collectGift } from '@/chat/gifts/giftRewards';
import { isLoaded } from '@/core/constants/chat';
import { toast } from '@/core/notice';
import type { ChatMessage } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';

const MOVING_MS = 8000;

/**
 * The type demands a text for each outcome but paid, so a new outcome in Collected won't compile
 * until it has one here.
 */
const UNPAID: Record<Exclude<Collected, 'paid'>, string> = {
  // By another tab or phone, or by a press whose answer got lost.
  nothingLeft: '이미 받은 포인트예요. 지갑에서 확인할 수 있어요.',
  refused: '포인트를 받지 못했어요. 다시 눌러 주세요.',
  unknown: '포인트를 받았는지 확인하지 못했어요. 다시 눌러 주세요.',
};

/** Undefined until the server has said whether there is anything to collect. */
function labelOf({ isRecvMirvoPoint, isRecvEventPoint }: Record<string, unknown>): string | undefined {
  // Only an explicit false means that something is left to collect; true and undefined both pass
  // on. The points of the gift come first, so the hint about the long press shows once those are
  // no longer open.
  if (isRecvMirvoPoint === false) return '클릭하고 포인트 적립';
  return isRecvEventPoint === false ? '꾹 누르고 페이지 이동' : undefined;
}

/** A gift emoticon, which moves for a while and then keeps still. Its first press collects its points. */
export function GiftBubble({ chat }: { chat: ChatMessage }) {
  const { mirvoInfo = {}, isSuccessSent = isLoaded.true } = chat;
  const navigation = useNavigation();
  const [picture, setPicture] = useState<'loading' | 'moving' | 'still'>('loading');
  const [isPaid, setIsPaid] = useState(false);
  // The event flag counts as missing only for gifts that have an event. Without that condition the
  // others would stay unknown for good.
  const isUnknown =
    mirvoInfo.isRecvMirvoPoint === undefined || (isExistMirvoInfo(chat) && mirvoInfo.isRecvEventPoint === undefined);
  // A message still on its way or failed is not asked about. One without a sending state counts as
  // sent, by the default above.
  const mustAsk = isUnknown && isSuccessSent === isLoaded.true;

  // The eight seconds start when the moving picture has loaded, not when it is asked for. The
  // cleanup stops the timer if the bubble goes away first.
  useEffect(() => {
    if (picture !== 'moving') return;
    const timer = setTimeout(() => setPicture('still'), MOVING_MS);
    return () => clearTimeout(timer);
  }, [picture]);
  // Runs when mustAsk turns true, so a message that is still being sent is checked as soon as it
  // has gone out.
  useEffect(() => {
    if (mustAsk) void checkGift(chat);
  }, [mustAsk]);

  const [collect] = useOnceAtATime(async () => {
    const collected = await collectGift(chat);
    setIsPaid(collected === 'paid');
    if (collected !== 'paid') toast(UNPAID[collected]);
  });
  // One press can do both: set a still picture moving again and collect the points. Going back to
  // loading swaps the source, and the picture's onLoad then moves it on.
  const press = () => {
    if (picture === 'still') setPicture('loading');
    if (mirvoInfo.isRecvMirvoPoint === false) collect();
  };
  const showEvent = () => {
    if (isExistMirvoInfo(chat)) navigation.navigate('EventPage', { rmId: eventOfGift(mirvoInfo) });
  };

  const giftId = giftIdOf(mirvoInfo);
  const label = labelOf(mirvoInfo);
  return (
    <HighlightPressable accessibilityLabel={label ?? '이모티콘'} onPress={press} onLongPress={showEvent}>
      <Picture
        cachePolicy="disk"
        source={picture === 'still' ? stillPictureOf(giftId) : movingPictureOf(giftId)}
        style={styles.gift}
        onLoad={() => picture === 'loading' && setPicture('moving')}
      />
      {label && (
        <View style={styles.label}>
          <Text style={styles.text}>{label}</Text>
        </View>
      )}
      {isPaid && <Coins onEnd={() => setIsPaid(false)} />}
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  gift: { width: 200, height: 200 },
  label: {
    alignSelf: 'center',
    marginTop: 2,
    paddingVertical: 3,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: QUILLORA_TOKENS.colors.ink,
  },
  text: { fontSize: 12, lineHeight: 18, fontWeight: '700', color: '#fff' },
});
