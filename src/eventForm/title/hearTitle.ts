import { normalizeText } from '@/core/values/read';
import { dishesIn } from '@/menu/dishesIn';
import type { Offer } from '../offer/offer';
import { nameOf } from '../offer/offerOf';
import { IS_LEFT_OUT } from '../offer/readOffer';
import { type Menus, readWords, type SaidOffer, saysNothing, soldIn } from '../offer/saidOffer';
import { daysIn, withLastingDays } from '../period/saidDays';
import { tellsNews } from '../prefill/announcement';
import { isPraise, mayBeForSome } from './titleMeaning';

/**
 * What words say that speak of the event and of nothing else, as its title does. `former` is what it offers without them.
 * Whoever hears them writes its period, too.
 */
export function hearTitle(title: string, former: Offer, menus: Menus): SaidOffer {
  const words = withLastingDays(normalizeText(title));
  const [named, ...others] = dishesIn(words, menus).filter(
    ({ index, length }) => !IS_LEFT_OUT.test(words.slice(index + length)),
  );
  const [dish, ...sizes] = named?.dishes ?? [];
  const isOther = dish && !named?.isPart && others.length + sizes.length === 0 && dish.name !== nameOf(former);
  // Who names another dish has chosen it by that.
  const beside: Offer = isOther ? { about: { dish }, who: 'all', words: '', by: 'said' } : former;
  return readWords({ words, former: beside, picked: null, setsDays: !tellsNews(title) }, menus);
}

/**
 * The same of words that nobody has agreed to yet. Where they name no price the event goes on selling as it does `now`, which
 * was often only proposed. So words that do more than praise cost a question: "소금빵 품절" sells nothing.
 */
export function readTitle(title: string, now: Offer, beside: Offer, menus: Menus): SaidOffer {
  const said = hearTitle(title, beside, menus);
  const { offer, reading } = said;
  const known = offer ?? said.former;
  const sold = soldIn(known);
  const isNews = said.open === 'about' && tellsNews(title);
  if (!sold?.name || !saysNothing(said) || !(offer || isNews)) return said;
  const { off } = nameOf(now) === sold.name ? now : said.former;
  const former: Offer = { ...said.former, about: known.about, ...(off !== undefined && { off }) };
  const asked = { ...said, former, offer: null };
  if (offer && mayBeForSome(title, sold, off)) {
    const forAll: Offer = { ...offer, ...(off !== undefined && { off }), words: asked.words };
    const others: Offer = { ...former, ...(off && { off: null }) };
    return { ...asked, former: others, reading: { ...reading, offer: forAll }, open: 'price' };
  }
  return offer && isPraise(daysIn(title).rest, sold, menus) ? said : { ...asked, open: 'sale' };
}
