import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { splitAddress } from '@/core/text/koreanAddress';
import { readText } from '@/core/values/read';

export interface PostalAddress {
  address: string;
  /** The name of the building or of a business in it; often empty. */
  building: string;
}

/** The addresses that fit a street, a town or a building's name, whatever floor was typed behind it. Fails when the server doesn't answer. */
export async function searchPostalAddresses(typed: string): Promise<PostalAddress[]> {
  const keyword = splitAddress(typed).road;
  const reply = await callServer('searchPostalAddress', { keyword });
  const rows = saidOrFail(reply, 'postal_search_failed');
  const found = rows.map((row) => ({ address: readText(row, 'address'), building: readText(row, 'building') }));
  const readable = found.filter(({ address }) => address !== '');
  if (rows.length > 0 && readable.length === 0) throw new Error('postal_search_unreadable');
  return readable;
}
