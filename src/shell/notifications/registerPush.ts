import { pushTokenState } from '@/core/atoms/settings';
import { writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { tell } from '@/core/notice';
import { SavePushTokenSocketEmit } from '@/core/socket/emit';
import { messageOf } from '@/core/values/messageOf';
import { CHANNEL_IMPORTANCE_MAX, notificationService } from '@/platform/push';
import { runtime } from '@/platform/runtime';
import { PUSHES } from './pushData';

const createChannel = ([id, { name }]: [string, { name: string }]) =>
  notificationService.setNotificationChannel(id, {
    id,
    name,
    importance: CHANNEL_IMPORTANCE_MAX,
    vibrationPattern: [0, 250, 250, 250],
    lightColor: '#FF231F7C',
  });

/** The address at which this phone gets its pushes; nothing when the member doesn't want any. */
export async function registerForPushNotificationsAsync(): Promise<string | undefined> {
  if (!notificationService.supported) {
    if (runtime.native) void tell('디바이스', '알림을 받기 위해서는 실제 휴대폰 기기를 사용해 주세요.');
    return undefined;
  }
  const known = await notificationService.getNotificationPermission();
  const { status } = known.status === 'granted' ? known : await notificationService.requestNotificationPermission();
  if (status !== 'granted') {
    void tell('알림 권한 거부됨', '휴대폰 설정 -> 애플리케이션에서 알림 권한을 허용해 주세요.');
    return undefined;
  }
  // Android shows no push on a channel that it doesn't know.
  await Promise.all(Object.entries(PUSHES).map(createChannel));
  return (await notificationService.getDevicePushToken()).data;
}

/** Tells the servers where to reach the member, or that they can't be reached here any more. */
export async function registerPush(): Promise<void> {
  try {
    const pushNotiToken = await registerForPushNotificationsAsync();
    SavePushTokenSocketEmit(pushNotiToken);
    writeAtom(pushTokenState, pushNotiToken ?? '');
    const body = { pushNotiToken, platform: 'android' };
    const { is } = await callServer('savePushNotiToken', body);
    if (is !== 'done') console.warn('[POST_LOGIN] /savePushNotiToken', is);
  } catch (error) {
    console.warn('[POST_LOGIN] /savePushNotiToken failed:', messageOf(error));
  }
}
