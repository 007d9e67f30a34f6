import { tell } from '@/core/notice';
import { schemeOf } from '@/platform/linkScheme';
import { openLink } from '@/platform/links';

/** These open files or run code instead of an app. */
const NEVER = ['file', 'content', 'javascript', 'data', 'blob', 'about', 'intent', ''];

/**
 * Where an Android "intent:" leads: the app's own address, and the app itself for those who don't have it. The address may
 * be whole, or begin with a scheme that is named behind it.
 */
export function readIntent(address: string): { appAddress: string; packageId: string } {
  const [target = '', extras = ''] = address.split('#Intent;');
  const fields = new Map(extras.split(';').map((pair) => pair.split('=', 2) as [string, string]));
  const scheme = fields.get('scheme');
  return {
    appAddress: target.replace(/^intent:/i, scheme ? `${scheme}:` : ''),
    packageId: fields.get('package') ?? '',
  };
}

const open = (address: string) => {
  const scheme = schemeOf(address);
  return NEVER.includes(scheme) ? Promise.resolve(false) : openLink(address, [scheme]);
};

/** Hands the payment to the app of a card company, a bank or a wallet, or shows where to get it. */
export async function openPaymentApp(address: string): Promise<void> {
  const isIntent = schemeOf(address) === 'intent';
  const { appAddress, packageId } = isIntent ? readIntent(address) : { appAddress: address, packageId: '' };
  if (await open(appAddress)) return;
  if (packageId && (await open(`market://details?id=${encodeURIComponent(packageId)}`))) return;
  void tell('결제 앱을 열지 못했어요', '카드사나 은행의 앱이 설치되어 있는지 확인해 주세요.');
}
