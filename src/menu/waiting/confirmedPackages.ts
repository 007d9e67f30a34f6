import { type Row, readRows, readText } from '@/core/values/read';
import type { SalesImageResult } from '../analyzeSalesImages';
import { packageItem } from '../packages/packageItem';
import { isInvalidAssetLabel } from '../saleItem';

/** A list of packages that its owner has confirmed, instead of a photo. */
export interface ConfirmedPackageDraft {
  draftType: 'incentive_package';
  title: string;
  /** Points to the member, and won from the advertiser. */
  rewardPerParticipation: number;
  advertiserChargePerParticipation: number;
  /** Each a package as `packageItem` reads it. */
  packages: object[];
}

const SOURCE = 'manual:quillora-incentive-package-20260914';
const PROVENANCE = 'user_confirmed_json';

/** Reads the list as if it were a photo. Fails when a package lacks what it is sold by. */
export function importUserConfirmedPackageDraft(draft: ConfirmedPackageDraft): SalesImageResult[] {
  const rows: Row[] = readRows(draft, 'packages');
  if (readText(draft, 'draftType') !== 'incentive_package' || rows.length === 0)
    throw new Error('INVALID_PACKAGE_DRAFT');
  const { draftType, title, rewardPerParticipation, advertiserChargePerParticipation } = draft;
  const charges = { rewardPerParticipation, advertiserChargePerParticipation };
  const packages = rows.map((row) => packageItem({ ...row, ...charges, provenance: PROVENANCE }, SOURCE));
  const isWhole = packages.every(
    ({ name, price, maxParticipations }) =>
      name && !isInvalidAssetLabel(name) && price !== null && Number.isInteger(maxParticipations) && maxParticipations,
  );
  if (!isWhole) throw new Error('INCOMPLETE_PACKAGE_DRAFT');
  return [
    {
      sourceImageId: SOURCE,
      provenance: PROVENANCE,
      classification: 'incentive_package',
      menuItems: [],
      incentivePackages: packages,
      error: null,
      packageMetadata: { draftType, title, ...charges },
    },
  ];
}
