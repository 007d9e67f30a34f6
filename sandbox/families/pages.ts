/*
 * Serves the homepages of the town's shops and turns the address of any web page into its content.
 * Both endpoints share one page builder: an address under this server's own shops path is answered
 * from the records straight away, and other addresses go through readWebPage to the outside. The
 * page is built anew for each request, so its picture follows the events that are running at that
 * moment.
 */
import { readWebPage } from '../../src/core/http/readWebPage.ts';
import { isNeighbours } from '../../src/event/neighbours.ts';
import { pictureUrls, runningEvents } from '../records/events.ts';
import { type Family, ok, openFile, post, refuse, type SandboxRequest, sentText } from '../server/family.ts';
import { fetchFromOutside } from '../server/outside.ts';
import { BUSINESSES, type Business } from '../town/businesses.ts';

/** The homepage that a shop of the town has beside its events. */
function shopPage(name: string | undefined, { db, origin }: Pick<SandboxRequest, 'db' | 'origin'>): string | null {
  // The first test keeps out shops without a page: otherwise an undefined name would match the
  // first shop whose page is undefined too.
  const shop = Object.values<Business>(BUSINESSES).find(({ page }) => page && page === name);
  if (!shop) return null;
  const event = runningEvents(db).find((one) => one.ownerId === shop.ownerId && !isNeighbours(one));
  const picture = event ? pictureUrls(event, origin)[0] : '';
  const menu = shop.menu.map(([dish, price]) => `<li>${dish} <b>${price.toLocaleString('ko-KR')}원</b></li>`);
  return `<!doctype html><html lang="ko"><head><meta charset="utf-8">
    <meta name="viewport" content="width=device-width">
    <title>${shop.name}</title>
    <meta property="og:title" content="${shop.name} · 오늘의 메뉴">
    <meta property="og:image" content="${picture}">
    <meta name="description" content="${shop.adress} · 매일 ${shop.hours.join('~')}">
    <style>body{max-width:32rem;margin:auto;padding:1.5rem;font:1rem/1.6 sans-serif;word-break:keep-all}
    img{width:100%;border-radius:1rem}li{display:flex;justify-content:space-between}ul{padding:0}</style></head>
    <body><img src="${picture}" alt=""><h1>${shop.name}</h1><p>${shop.adress}<br>${shop.phone}</p>
    <ul>${menu.join('')}</ul></body></html>`;
}

export const family: Family = {
  endpoints: [
    openFile('shops/:name', (request) => {
      const html = shopPage(request.params.name, request);
      return html ? { status: 200, type: 'text/html; charset=utf-8', body: html } : refuse(404, {});
    }),
    post('readWebPage', async (request) => {
      const address = sentText(request.body.address);
      const ownPages = `${request.origin}/shops/`;
      // Cutting off the prefix leaves the page's name. An unknown name gives null, so the address
      // is then fetched like any other.
      const own = address.startsWith(ownPages) && shopPage(address.slice(ownPages.length), request);
      if (own) return ok({ address, html: own });
      // A failed read becomes null, so the client gets a 422 instead of an error thrown out of the
      // handler.
      const page = await readWebPage(address, fetchFromOutside).catch(() => null);
      return page ? ok(page) : refuse(422, { message: 'page_unreadable' });
    }),
  ],
};
