/** Why a registration didn't go out or wasn't taken, in the words that the advertiser reads. */
export class RegistrationRefusal extends Error {
  readonly title: string;

  constructor(message: string, title = '이벤트 등록') {
    super(message);
    this.name = 'RegistrationRefusal';
    this.title = title;
  }
}
