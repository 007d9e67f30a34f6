import { isKnownServer, isOnRealHost, isTestServer, PRODUCTION_API_URL } from './services';

/**
 * What the server of this build can do. Each ability has a setting by which a build says whether its own server has it:
 * docs/settings.md lists them, and what members miss without each. Untold, the test server has most of them.
 */
const can = (told: string | undefined, untold = isTestServer): boolean => (told ? told === 'true' : untold);

/** What the real service has ahead of the test server. */
const isService = isKnownServer && !isTestServer;

/** Live events come from the member's own list, or from the one that a test server shows to everybody. */
export const liveEventSource: 'member' | 'everybody' =
  isTestServer && process.env.EXPO_PUBLIC_LIVE_EVENT_SOURCE !== 'member' ? 'everybody' : 'member';

/** Keeps a registration at each step, on the phone of its owner. */
export const keepsDrafts = can(process.env.EXPO_PUBLIC_KEEPS_DRAFTS);

/** Keeps the events of advertisers. */
export const keepsOwnEvents = can(process.env.EXPO_PUBLIC_KEEPS_OWN_EVENTS, isKnownServer);

/** Lets members who have no password yet set one after they have proved their number. */
export const setsFirstPassword = can(process.env.EXPO_PUBLIC_SETS_FIRST_PASSWORD);

/** The server says of itself which one it is, with what it keeps for a merchant: whatever says otherwise isn't theirs. */
export const serverEnvironment = can(process.env.EXPO_PUBLIC_CALLS_ITSELF_TEST) ? 'test' : 'production';

/** Makes an order board of a menu board's photo at once; elsewhere the photos go through the review of a menu. */
export const readsMenuBoards = can(process.env.EXPO_PUBLIC_READS_MENU_BOARDS, isService);

/** Makes example pictures for what has no photo on an order board. */
export const makesMenuImages = can(process.env.EXPO_PUBLIC_MAKES_MENU_IMAGES, isService);

/** Reads flyers and leaflets for order boards. */
export const readsFlyers = can(process.env.EXPO_PUBLIC_READS_FLYERS);

/** Takes the registration of a shop back from its owner's phone, should it have lost it. */
export const restoresAdvertisers = can(process.env.EXPO_PUBLIC_RESTORES_ADVERTISERS);

/** Hands merchants the menu of their kiosk for the page of their shop. The real service is left alone with it for now. */
export const sharesKioskMenus = can(process.env.EXPO_PUBLIC_SHARES_KIOSK_MENUS, !isOnRealHost);

/** Tells whether the pictures of a company promotion are the ones that were made for it. */
export const confirmsCompanyMedia = can(process.env.EXPO_PUBLIC_CONFIRMS_COMPANY_MEDIA);

/** Lists live events openly, so that newcomers can be shown their pictures. */
export const showsGuideMedia = can(process.env.EXPO_PUBLIC_GUIDE_MEDIA);

/** Reads a web page for a browser, which isn't allowed to. */
export const readsPagesForBrowsers = can(process.env.EXPO_PUBLIC_READS_PAGES);

/** Keeps a revision beside an approved event, which stays as it is until the revision was reviewed. */
export const keepsRevisions = can(process.env.EXPO_PUBLIC_KEEPS_REVISIONS);

/** Leads the computer firm of the first company promotion back to what it has registered. */
export const recoversCompanyEvents = can(process.env.EXPO_PUBLIC_RECOVERS_COMPANY_EVENTS);

/** Writes a company's promotion from its order board, and makes its pictures. */
export const preparesCompanyPromotions = can(process.env.EXPO_PUBLIC_PREPARES_COMPANY_PROMOTIONS);

/** Fetches the product photos of companies, whose own servers let no other page show them. */
export const relaysProductPhotos = can(process.env.EXPO_PUBLIC_RELAYS_PRODUCT_PHOTOS);

/** Keeps the word of owners that their finished board is right. */
export const approvesKiosks = can(process.env.EXPO_PUBLIC_APPROVES_KIOSKS);

/** Reads a merchant's menus and repairs what is kept of them. The real service is left alone with it for now. */
export const managesKiosks = can(process.env.EXPO_PUBLIC_MANAGES_KIOSKS);

/** Tells members what a broadcast has brought them, and takes their word that they want to get some. */
export const showsBroadcastInbox = can(process.env.EXPO_PUBLIC_SHOWS_BROADCAST_INBOX);

/** Writes the texts of a general event as its advertiser asks for them. */
export const writesEventTexts = can(process.env.EXPO_PUBLIC_WRITES_EVENT_TEXTS);

/** Has events that are there for everybody to try. */
export const showsTrialEvents = (apiUrl: string): boolean => apiUrl !== '' && apiUrl === PRODUCTION_API_URL;

// What is only tried on a test server is no ability: members of the real service are never to meet it.

/** Builds each registration, writes it to the console and sends nothing. */
export const rehearsesRegistrations = isTestServer && process.env.EXPO_PUBLIC_REGISTRATION_DRY_RUN === 'true';

/** Fills a candidate's registration with somebody who doesn't exist, for those who ask for it. */
export const practisesCandidates = isTestServer;

/** Begins a registration with the build's pilot candidate or with a sample event, for those who ask for it. */
export const startsWithSample = isTestServer;
