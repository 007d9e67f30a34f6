import { isKnownServer, isTestServer } from './services';

/**
 * What the server of this build can do. The test server has more abilities than the real service, and a build can say
 * for some of them what its own server does.
 */

/** Live events come from the member's own list, or from the one that a test server shows to everybody. */
export const liveEventSource: 'member' | 'everybody' =
  isTestServer && process.env.EXPO_PUBLIC_LIVE_EVENT_SOURCE !== 'member' ? 'everybody' : 'member';

/** Keeps the drafts of registrations for their owners. */
export const keepsDrafts = isTestServer;

/** Keeps the events of advertisers. */
export const keepsOwnEvents = isKnownServer;

/** Lets members who have no password yet set one after they have proved their number. */
export const setsFirstPassword = isTestServer;

/** The server says of itself which one it is, with each order board that it keeps for a merchant. */
export const boardEnvironment = isTestServer ? 'test' : 'production';

/** Tells whether the pictures of a company promotion are the ones that were made for it. */
export const confirmsCompanyMedia = isTestServer;

/** Lists live events openly, so that newcomers can be shown their pictures. */
export const showsGuideMedia = isTestServer || process.env.EXPO_PUBLIC_GUIDE_MEDIA === 'true';

/** Reads a web page for a browser, which isn't allowed to. */
export const readsPagesForBrowsers = isTestServer;

/** Builds each registration, writes it to the console and sends nothing. */
export const rehearsesRegistrations = isTestServer && process.env.EXPO_PUBLIC_REGISTRATION_DRY_RUN === 'true';

/** Keeps a revision beside an approved event, which stays as it is until the revision was reviewed. */
export const keepsRevisions = isTestServer;

/** Leads the computer firm of the first company promotion back to what it has registered. */
export const recoversCompanyEvents = isTestServer;
