import type { AssetType } from '@/menu/parseSalesAsset';
import { ChoiceRow } from '@/ui/controls/ChoiceRow';

const ASSET_TYPES: { key: AssetType; label: string }[] = [
  { key: 'menu', label: '메뉴판' },
  { key: 'incentive_package', label: '인센티브 패키지' },
  { key: 'promotion', label: '홍보 이미지' },
];

interface AssetTypeChipsProps {
  /** What the photos are read as. */
  assetType: AssetType;
  isReading: boolean;
  onReadAs: (assetType: AssetType) => void;
}

/** Where an owner says what their photos show, to have them read as that. */
export const AssetTypeChips = ({ assetType, isReading, onReadAs }: AssetTypeChipsProps) => (
  <ChoiceRow label="사진 종류" choices={ASSET_TYPES} chosen={assetType} disabled={isReading} onChoose={onReadAs} />
);
