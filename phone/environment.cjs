const { basename } = require('node:path');
const PhoneEnvironment = require('jest-expo/src/preset/nativeEnvironment');

/** A phone for each file of roads, and a local server of its own that it talks to. */
module.exports = class extends PhoneEnvironment {
  constructor(config, context) {
    super(config, context);
    this.road = basename(context.testPath, '.test.tsx');
  }

  async setup() {
    await super.setup();
    const { startServer } = await import('../sandbox/server/server.ts');
    this.server = await startServer({ port: 0, control: true });
    const { url, sandbox } = this.server;
    const { LOCAL_CLIENT } = await import('../scripts/localClient.ts');
    const firm = Object.entries(LOCAL_CLIENT).filter(([name]) => name.startsWith('EXPO_PUBLIC_QZ_'));
    Object.assign(this.global.process.env, Object.fromEntries(firm), {
      EXPO_PUBLIC_ENV_API_BASE_URL: url,
      EXPO_PUBLIC_TEST_API_URL: url,
      EXPO_PUBLIC_ENV_E2E_ISOLATION: 'true',
      // As members of the real service have it: see src/core/config/abilities.ts.
      EXPO_PUBLIC_LIVE_EVENT_SOURCE: 'member',
      EXPO_PUBLIC_KEEPS_DRAFTS: 'false',
      EXPO_PUBLIC_SETS_FIRST_PASSWORD: 'false',
      EXPO_PUBLIC_READS_MENU_BOARDS: 'true',
      EXPO_PUBLIC_MAKES_MENU_IMAGES: 'true',
      EXPO_PUBLIC_DEFAULT_POINT: '37.3661,127.1086',
      QUILLORA_KAKAO_NATIVE_APP_KEY: '0'.repeat(32),
    });
    this.global.sandbox = sandbox;
    // PICTURES=1 draws what the phone shows before each press.
    if (process.env.PICTURES) {
      this.screens = [];
      this.global.keepScreen = (views) => this.screens.push(views);
    }
    // The app's timers go on for as long as a phone runs it, and must not keep jest from ending.
    for (const start of ['setTimeout', 'setInterval']) {
      const own = this.global[start];
      this.global[start] = Object.assign((...given) => own(...given).unref(), own);
    }
  }

  async teardown() {
    await this.server?.close();
    if (this.screens) await (await import('./pictures.ts')).drawPictures(this.road, this.screens);
    await super.teardown();
  }
};
