/** Settings are written into the code of a client. */
const SETTING = /^(EXPO_PUBLIC_|QUILLORA_(KAKAO|VERSION)|UI_RENEWAL_V1|INFO_HUB_ENABLED|ELECTION_TAB_ENABLED)/;

/** All that an environment sets, in a form that differs as soon as one of them does. */
export const settingsIn = (environment: NodeJS.ProcessEnv): string =>
  JSON.stringify(
    Object.entries(environment)
      .filter(([name]) => SETTING.test(name))
      .sort(),
  );
