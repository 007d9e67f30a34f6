/*
 * Reads menus from a website, a PDF or a photo of a board, and keeps the boards that merchants
 * make of them. The reading endpoints store nothing: they answer menus with the status pending,
 * and a board is stored only when it is sent to draft/save. From there it goes through keepBoard
 * and showReviewed, and draft/load finds it again for the same member. A sample flyer and the
 * computer firm's product photos are served from here as well.
 */
import { randomUUID } from 'node:crypto';
import { isInnerHost, readWebPage } from '../../src/core/http/readWebPage.ts';
import { isRow, readRows } from '../../src/core/values/read.ts';
import type { KioskSourceMenu, OrderboardWorkflowDraft } from '../../src/core/wire/rest/kioskSource.ts';
import { dishesOnBoard } from '../boardReader.ts';
import { linesOnPage, menusIn } from '../menuFinder.ts';
import { textOnBoard } from '../pictures/boards.ts';
import { drawComputer } from '../pictures/computer.ts';
import { linesOnPaper, printPaper } from '../pictures/paper.ts';
import { advertiserOf } from '../records/advertisers.ts';
import { showReviewed } from '../records/eventMenus.ts';
import { createBoards, findBoard, keepBoard } from '../records/orderBoards.ts';
import { createPhotos, isPhoto, keepBytes } from '../records/photos.ts';
import { isPriceOrNone } from '../records/prices.ts';
import { type Family, ok, openFile, post, recordIn, refuse, type SandboxRequest, sentText } from '../server/family.ts';
import { fetchFromOutside } from '../server/outside.ts';
import { BUSINESSES } from '../town/businesses.ts';
import { FIRM_PHOTOS } from '../town/computerFirm.ts';
import { menusOfSite } from '../town/sampleSites.ts';

const environment = 'test';

/**
 * The lines of the sample flyer: the café's name, a heading, then one line for each menu with its
 * name and its price in 원.
 */
const FLYER = [BUSINESSES.cafe.name, '여름 메뉴', ...BUSINESSES.cafe.menu.map(([name, price]) => `${name} ${price}원`)];

/** What stands in a text, as menus that their merchant still has to look through. */
const foundIn = (lines: readonly string[], source: KioskSourceMenu['source']): KioskSourceMenu[] =>
  menusIn(lines).map((menu, place) => ({ id: `menu-${place + 1}`, ...menu, source, status: 'pending' }));

/**
 * Given to readWebPage in place of fetch, so each address it asks for through here must be https,
 * not only the domain the merchant typed. A Request object is refused too, since its text is not
 * an address.
 */
const fetchSafely: typeof fetch = async (address, options) => {
  if (!String(address).startsWith('https:')) throw new Error('page_refused');
  return fetchFromOutside(address, options);
};

/** The town's own sites are known; others are read, if they are open to all. */
async function readSite(domain: string, origin: string): Promise<KioskSourceMenu[] | null> {
  // An unreadable domain becomes about:blank, whose protocol fails the next check, so nothing
  // throws here.
  const { protocol, hostname, port } = URL.canParse(domain) ? new URL(domain) : new URL('about:blank');
  // The port is empty for https on 443, even when it is written out, so only other ports are
  // refused. Inner hosts are turned away before anything is fetched.
  if (protocol !== 'https:' || port || isInnerHost(hostname)) return null;
  // Known sites are answered first and never cause a request to the outside.
  const known = menusOfSite(hostname, origin);
  if (known) return known;
  // Any failure to read the page counts as an unreadable site, which the endpoint answers with
  // 422.
  const page = await readWebPage(domain, fetchSafely).catch(() => null);
  // A page that was read but shows no menus gives an empty list, not null, so the endpoint still
  // answers ok.
  return page && foundIn(linesOnPage(page.html), { url: page.address });
}

/** The menus on a photo of a board, whose owner still says whether 4.5 stands for thousands. */
const menusOnPhoto = async (board: string): Promise<KioskSourceMenu[]> =>
  (await dishesOnBoard(board)).map((dish, place) => ({
    ...{ id: `photo-${place}`, ...dish },
    ...{ price: null, source: {}, status: 'pending' },
  }));

/** A flyer waits for its facts to be confirmed. */
const FLYER_STATE = { status: 'AWAITING_FACT_REVIEW', stage: 'summarize_flyer' };

/** A menu may wait for its name or its price, and has no wrong one. */
const isOnBoard = (menu: unknown) => isRow(menu) && isPriceOrNone(menu.price);

interface SentBoard {
  /**
   * photoMenuId tells which of the draft's menus the photo belongs to.
   */
  draft?: OrderboardWorkflowDraft;
  photoMenuId?: string;
}

/** With a photo the whole record comes as one field of a form. */
function boardIn({ body, files }: Pick<SandboxRequest, 'files'> & { body: object }) {
  // A draft that is text came in a form and holds the whole record, photoMenuId included.
  // Otherwise the body is the record itself.
  const sent = (body as { draft?: unknown }).draft;
  const record: SentBoard = typeof sent === 'string' ? recordIn(sent) : body;
  return { ...record, photo: files.find((file) => file.field === 'photo' && isPhoto(file)) };
}

export const family: Family = {
  // Photos sent with a board need the photo table, so both tables are made here.
  seed(db) {
    createPhotos(db);
    createBoards(db);
  },
  endpoints: [
    post('merchant/kiosk-source/domain', async ({ body, member, origin }) => {
      const menuItems = await readSite(sentText(body.domain), origin);
      if (!menuItems) return refuse(422, { code: 'SITE_UNREADABLE' });
      return ok({ environment, ownerId: member?.mb_id, menuItems, pages: [{ url: sentText(body.domain) }] });
    }),
    post('merchant/kiosk-source/pdf', ({ body, files, member }) => {
      const file = files.find(({ field }) => field === 'file');
      // Goes by the first five bytes, not by the name or the type of the file. A missing or
      // shorter file fails the same check.
      if (!file?.bytes.subarray(0, 5).equals(Buffer.from('%PDF-'))) return refuse(400, { code: 'PDF_REQUIRED' });
      const lines = linesOnPaper(file.bytes);
      const owned = { environment, ownerId: member?.mb_id } as const;
      const menuItems = foundIn(lines, { page: 1 });
      if (menuItems.length === 0) return refuse(422, { code: 'PDF_UNREADABLE' });
      // Whoever asks for menu_ocr gets the bare menus; every other target is answered as a flyer
      // that waits for its review.
      if (body.workflowTarget === 'menu_ocr') return ok({ ...owned, menuItems });
      return ok({ ...owned, workflowTarget: 'pdf_flyer_event', ...FLYER_STATE, menuItems });
    }),
    post('merchant/kiosk-source/photo', async ({ files, member }) => {
      const photo = files.find(({ field, type }) => field === 'photo' && type.startsWith('image/'));
      if (!photo) return refuse(400, { code: 'PHOTO_SIZE_OR_TYPE_INVALID' });
      // Two refusals are told apart: a picture in which no board text is found, and a board whose
      // text yields no dishes.
      const board = textOnBoard(photo.bytes);
      if (!board) return refuse(422, { code: 'MENU_DOCUMENT_REQUIRED' });
      const menuItems = await menusOnPhoto(board);
      if (menuItems.length === 0) return refuse(422, { code: 'OCR_EVIDENCE_REVIEW_REQUIRED' });
      return ok({ environment, ownerId: member?.mb_id, sourceType: 'ocr_photo', menuItems });
    }),
    openFile('sample-flyers/menu.pdf', () => ({
      status: 200,
      type: 'application/pdf',
      body: printPaper(FLYER),
    })),
    // Only the computer firm's photos: an address that anybody may write must lead nowhere else.
    openFile('merchant/kiosk-source/product-photo', ({ query }) => {
      const { url = '' } = query;
      // What follows the prefix is read as a number, so an ending of 7.png draws number 7, and one
      // without a leading number draws 0.
      if (!url.startsWith(FIRM_PHOTOS)) return refuse(403, {});
      return {
        status: 200,
        type: 'image/png',
        body: drawComputer(Number.parseInt(url.slice(FIRM_PHOTOS.length), 10) || 0, 480),
      };
    }),
    post('merchant/kiosk-source/draft/save', (request) => {
      const { db, member, origin } = request;
      const { draft, photoMenuId, photo } = boardIn(request);
      if (!member || !advertiserOf(db, member.mb_id)) return refuse(403, { code: 'ADVERTISER_REQUIRED' });
      // One wrong entry refuses the whole board, and so does an empty list. This runs before the
      // photo is stored, so a refused board leaves no bytes behind.
      const isBoard = draft && readRows(draft, 'menus').length > 0 && draft.menus.every(isOnBoard);
      if (!isBoard) return refuse(400, { code: 'MENU_INVALID' });
      const imageKey = `menu/${randomUUID()}`;
      if (photo) keepBytes(db, imageKey, photo.type, photo.bytes);
      // The photo goes only to the menu whose id is photoMenuId; the others pass unchanged. Key
      // and address share one name, under which the bytes were kept above.
      const menus = draft.menus.map((menu) =>
        photo && menu.id === photoMenuId ? { ...menu, imageKey, imageUrl: `${origin}/uploads/${imageKey}` } : menu,
      );
      const board = keepBoard(db, member.mb_id, { ...draft, menus });
      showReviewed(db, board);
      return ok({ environment, readbackVerified: true, draft: board });
    }),
    post('merchant/kiosk-source/draft/load', ({ body, member, db }) => {
      // Looked up with the member's id, so a draftId alone is not enough; without a member the
      // answer is 404 as well.
      const draft = member && findBoard(db, member.mb_id, body.draftId);
      return draft ? ok({ environment, draft }) : refuse(404, { code: 'NOT_FOUND' });
    }),
  ],
};
