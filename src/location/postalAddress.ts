import { askQuietly } from '@/core/http/askQuietly';
import { splitAddress } from '@/core/text/koreanAddress';
import { readRows, readText } from '@/core/values/read';

export interface PostalAddress {
  address: string;
  /** The name of the building or of a business in it; often empty. */
  building: string;
}

/** The addresses that fit a street, a town or a building's name, whatever floor was typed behind it. Fails when the server doesn't answer. */
export async function searchPostalAddresses(typed: string): Promise<PostalAddress[]> {
  const keyword = splitAddress(typed).road;
  const answer = await askQuietly('searchPostalAddress', { keyword });
  if (!answer.ok || !Array.isArray(answer.data?.addresses)) throw new Error(`postal_search_${answer.status}`);
  const rows = readRows(answer.data, 'addresses');
  const found = rows.map((row) => ({ address: readText(row, 'address'), building: readText(row, 'building') }));
  const readable = found.filter(({ address }) => address !== '');
  if (rows.length > 0 && readable.length === 0) throw new Error('postal_search_unreadable');
  return readable;
}
