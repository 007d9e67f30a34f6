interface RefusalDetails {
  /** Of the dialog; without it that says what is being registered. */
  title?: string;
  /** What has to be changed first, by its name in `getPreviewEditFields`; left out where no single step can mend it. */
  field?: string;
}

/** Why a registration didn't go out or wasn't taken, in the words that the advertiser reads. */
export class RegistrationRefusal extends Error {
  readonly title?: string;
  readonly field?: string;

  constructor(message: string, { title, field }: RefusalDetails = {}) {
    super(message);
    this.name = 'RegistrationRefusal';
    this.title = title;
    this.field = field;
  }
}
