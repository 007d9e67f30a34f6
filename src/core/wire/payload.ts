import type { AdvertiserCalls, CSEditAdvertiserInfo, CSSignupAdvertiser } from './rest/advertiser';
import type { AdvertisingCalls } from './rest/advertising';
import type { AiCopyCalls } from './rest/aiCopy';
import type { BenefitCalls } from './rest/benefits';
import type { ChatRoomCalls } from './rest/chatRooms';
import type { EmoticonCalls } from './rest/emoticons';
import type { EventCalls } from './rest/events';
import type { FriendCalls } from './rest/friends';
import type { LocationCalls } from './rest/location';
import type { LoginCalls } from './rest/login';
import type { NoticeCalls } from './rest/notices';
import type { PaymentCalls } from './rest/payments';
import type { PointCalls } from './rest/points';
import type { ProfileCalls } from './rest/profile';
import type { CSEditEvent, CSRegistEvent, RegistrationCalls } from './rest/registration';
import type { SignupCalls } from './rest/signup';

interface RestCalls
  extends SignupCalls,
    LoginCalls,
    ProfileCalls,
    FriendCalls,
    ChatRoomCalls,
    EmoticonCalls,
    BenefitCalls,
    EventCalls,
    AdvertiserCalls,
    AiCopyCalls,
    RegistrationCalls,
    PaymentCalls,
    PointCalls,
    AdvertisingCalls,
    NoticeCalls,
    LocationCalls {}

/** What a path wants to be sent; further fields may go along. */
export type BodyOf<Path extends string> = Path extends keyof RestCalls ? RestCalls[Path]['body'] : object;

/** What a path answers. Any field may be missing. */
export type AnswerOf<Path extends string> = Path extends keyof RestCalls
  ? RestCalls[Path]['answer']
  : Record<string, unknown>;

interface FormPayloads {
  CSSignupAdvertiser: CSSignupAdvertiser;
  CSEditAdvertiserInfo: CSEditAdvertiserInfo;
  CSRegistEvent: CSRegistEvent;
  CSEditEvent: CSEditEvent;
}

/** A form whose record the server looks for under the payload's own name; the caller adds the files. */
export function formWith<Name extends keyof FormPayloads>(name: Name, payload: FormPayloads[Name]): FormData {
  const form = new FormData();
  form.append(name, JSON.stringify(payload));
  return form;
}
