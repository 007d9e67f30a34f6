import { type PackageItem, packageItem } from '../packages/packageItem';

/** A package as its owner types it. */
export interface TypedPackage {
  packageName: string;
  /** Whole won; null while there is none. */
  price: number | null;
  participationLimit: string;
  condition: string;
  /** What the photo said of it; absent for one that the owner adds. */
  read?: PackageItem;
}

/** What an owner has made of the packages on their photos, until an event is registered with them. */
export interface PendingIncentiveDraft {
  assetType: 'incentive_package';
  status: 'pending';
  incentivePackages: PackageItem[];
}

export const BLANK_PACKAGE: TypedPackage = { packageName: '', price: null, participationLimit: '', condition: '' };

export const typedPackageOf = (read: PackageItem): TypedPackage => ({
  packageName: read.packageName,
  price: read.price,
  participationLimit: String(read.participationLimit ?? ''),
  condition: read.condition,
  read,
});

/** What the owner still has to put right; empty when the packages can be kept. */
export function packageFault(packages: readonly TypedPackage[]): string {
  const isWhole = packages.every(
    ({ packageName, price, participationLimit }) => packageName.trim() && price !== null && participationLimit.trim(),
  );
  if (packages.length === 0 || !isWhole) return '패키지명·가격·참여 횟수를 확인해 주세요.';
  const isCounted = packages.every(({ participationLimit }) => {
    const most = Number(participationLimit);
    return Number.isInteger(most) && most >= 1;
  });
  return isCounted ? '' : '가격과 참여 횟수에 올바른 숫자를 입력해 주세요.';
}

/** What was read of a package and follows from its condition is read anew once the owner has changed that. */
const reviewed = ({ read, ...typed }: TypedPackage): PackageItem =>
  packageItem({
    ...read,
    ...typed,
    ...(typed.condition !== read?.condition && { conditionalMax: null, conditionalMaxParticipations: null }),
  });

export const incentiveDraftOf = (packages: readonly TypedPackage[]): PendingIncentiveDraft => ({
  assetType: 'incentive_package',
  status: 'pending',
  incentivePackages: packages.map(reviewed),
});
