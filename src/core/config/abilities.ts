import { isKnownServer, isOnRealHost, isTestServer, PRODUCTION_API_URL } from './services';

/**
 * What the server of this build can do. The test server has more abilities than the real service. A build can say what
 * its own server does, so that the test server is met as members meet the real one.
 */
const can = (told: string | undefined): boolean => (told ? told === 'true' : isTestServer);

/** Live events come from the member's own list, or from the one that a test server shows to everybody. */
export const liveEventSource: 'member' | 'everybody' =
  isTestServer && process.env.EXPO_PUBLIC_LIVE_EVENT_SOURCE !== 'member' ? 'everybody' : 'member';

/** Keeps the drafts of registrations for their owners. */
export const keepsDrafts = can(process.env.EXPO_PUBLIC_KEEPS_DRAFTS);

/** Keeps the events of advertisers. */
export const keepsOwnEvents = isKnownServer;

/** Lets members who have no password yet set one after they have proved their number. */
export const setsFirstPassword = can(process.env.EXPO_PUBLIC_SETS_FIRST_PASSWORD);

/** The server says of itself which one it is, with each order board that it keeps for a merchant. */
export const boardEnvironment = isTestServer ? 'test' : 'production';

/** What the real service has ahead of the test server. */
const canAlready = (told: string | undefined): boolean => (told ? told === 'true' : isKnownServer && !isTestServer);

/** Makes an order board of a menu board's photo at once; elsewhere the photos go through the review of a menu. */
export const readsMenuBoards = canAlready(process.env.EXPO_PUBLIC_READS_MENU_BOARDS);

/** Makes example pictures for what has no photo on an order board. */
export const makesMenuImages = canAlready(process.env.EXPO_PUBLIC_MAKES_MENU_IMAGES);

/** Reads flyers and leaflets for order boards. */
export const readsFlyers = can(process.env.EXPO_PUBLIC_READS_FLYERS);

/** Takes the registration of a shop back from its owner's phone, should it have lost it. */
export const restoresAdvertisers = isTestServer;

/** Hands merchants the menu of their kiosk for the page of their shop. The real service is left alone with it for now. */
export const sharesKioskMenus = !isOnRealHost;

/** Tells whether the pictures of a company promotion are the ones that were made for it. */
export const confirmsCompanyMedia = can(process.env.EXPO_PUBLIC_CONFIRMS_COMPANY_MEDIA);

/** Lists live events openly, so that newcomers can be shown their pictures. */
export const showsGuideMedia = can(process.env.EXPO_PUBLIC_GUIDE_MEDIA);

/** Reads a web page for a browser, which isn't allowed to. */
export const readsPagesForBrowsers = can(process.env.EXPO_PUBLIC_READS_PAGES);

/** Builds each registration, writes it to the console and sends nothing. */
export const rehearsesRegistrations = isTestServer && process.env.EXPO_PUBLIC_REGISTRATION_DRY_RUN === 'true';

/** Keeps a revision beside an approved event, which stays as it is until the revision was reviewed. */
export const keepsRevisions = isTestServer;

/** Leads the computer firm of the first company promotion back to what it has registered. */
export const recoversCompanyEvents = isTestServer;

/** Writes a company's promotion from its order board, and makes its pictures. */
export const preparesCompanyPromotions = isTestServer;

/** Fetches the product photos of companies, whose own servers let no other page show them. */
export const relaysProductPhotos = isTestServer;

/** Keeps the word of owners that their finished board is right. */
export const approvesKiosks = isTestServer;

/** Reads a merchant's menus and repairs what is kept of them. The real service is left alone with it for now. */
export const managesKiosks = can(process.env.EXPO_PUBLIC_MANAGES_KIOSKS);

/** Tells members what a broadcast has brought them, and takes their word that they want to get some. */
export const showsBroadcastInbox = isTestServer;

/** Fills a candidate's registration with somebody who doesn't exist, for those who ask for it. */
export const practisesCandidates = isTestServer;

/** Begins a registration with the build's pilot candidate or with a sample event, for those who ask for it. */
export const startsWithSample = isTestServer;

/** Writes the texts of a general event as its advertiser asks for them. */
export const writesEventTexts = isTestServer;

/** Has events that are there for everybody to try. */
export const showsTrialEvents = (apiUrl: string): boolean => apiUrl !== '' && apiUrl === PRODUCTION_API_URL;
