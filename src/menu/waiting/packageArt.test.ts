/*
 * Decodes the generated address back to its SVG and looks for the texts between the tags, once
 * with price and limit known and once with only a long name.
 */
import { buildGeneratedPackageArtUri } from './packageArt';

const drawn = (address: string) => decodeURIComponent(address.slice(address.indexOf(',') + 1));

test('the card of a package says what is known of it', () => {
  const known = drawn(buildGeneratedPackageArtUri({ name: '스탠다드', price: 30000, participationLimit: 1000 }));
  for (const text of ['>BEST<', '>30,000원<', '>최대 1,000회 참여<']) expect(known).toContain(text);
  const unknown = drawn(buildGeneratedPackageArtUri({ packageName: '단골 손님만을 위한 봄맞이 패키지' }));
  for (const text of ['>PACKAGE<', '>가격 확인<', '>참여 한도 확인<', '>단골 손님만을 위한 봄맞…<']) {
    expect(unknown).toContain(text);
  }
});
