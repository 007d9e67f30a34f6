/*
 * Shows pictures of dishes and the pickers through which an owner chooses one. `Drawings` lays out
 * drawn art and dish pictures side by side, while the pickers for found and made pictures sit in a
 * sheet provided by `Asked`. That wrapper passes two functions down, one to close and one to
 * choose, and prints the choice beside its button. The pickers are told that they are loading
 * until the data has arrived.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { buildMerchantImageContext } from '@/menu/industry/merchantImageContext';
import type { MenuImageCandidate } from '@/menu/pictures/candidate';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { EventAdd0KioskImageCandidatePicker } from '@/menu/pictures/EventAdd0KioskImageCandidatePicker';
import { buildGeneratedMenuArtUri } from '@/menu/pictures/menuArt';
import { searchMenuItemImageCandidates } from '@/menu/pictures/searchCandidates';
import { showDish } from '@/menu/pictures/shownDish';
import { buildSuggestedArtUri } from '@/menu/pictures/suggestedArt';
import { EventAdd0KioskAiVariantPickerModal } from '@/menu/waiting/EventAdd0KioskAiVariantPickerModal';
import { generateMenuItemImageVariants } from '@/menu/waiting/generateMenuImages';
import { buildGeneratedPackageArtUri } from '@/menu/waiting/packageArt';
import { registerMenuImageSearchContext } from '@/menu/waiting/registerMenuImageSearchContext';
import { NextButton } from '@/ui/controls/BottomButtons';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';

/**
 * Names as a menu writes them: with and without brackets, with a portion behind them, and a plain
 * word for drinks.
 */
const DRAWN = [
  '[김치찌개] 얼큰한 2인분',
  '[부대찌개] 모둠',
  '[동태탕]',
  '야채튀김',
  '[공기밥]',
  '떡라면',
  '음료',
  '순대국밥',
];

/**
 * Shared by the drawings and by the search that finds nothing, so both work for the same Korean
 * restaurant.
 */
const RESTAURANT = buildMerchantImageContext({ storeName: '정자식당', confirmedIndustryKey: 'korean_food' });

function Drawings() {
  // The address serves as React key below, so no two of these may come out the same.
  const addresses = [
    ...DRAWN.map((name) => buildGeneratedMenuArtUri(name, RESTAURANT)),
    buildGeneratedPackageArtUri({ name: '스탠다드', price: 30_000, participationLimit: 300 }),
    buildGeneratedPackageArtUri({ name: '단골 손님만을 위한 봄맞이 패키지' }),
    buildSuggestedArtUri('할머니가 빚는 왕만두 한 접시', ''),
  ];
  // The dishes come twice, as large drawings and again at size 80 through `showDish`. The bare
  // 김치찌개 joins the bracketed one there, and a haircut from a salon ends the row as something that
  // isn't food.
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 8 }}>
      {addresses.map((address) => (
        <Picture key={address} source={address} contentFit="contain" style={{ width: 340, aspectRatio: 4 / 3 }} />
      ))}
      {[...DRAWN, '김치찌개'].map((name) => (
        <DishPicture key={name} dish={showDish(name, null, RESTAURANT)} size={80} />
      ))}
      <DishPicture dish={showDish('커트', null, buildMerchantImageContext({ storeName: '정자헤어' }))} size={80} />
    </View>
  );
}

/** A button that opens a sheet, and what was chosen in it. */
function Asked({ children }: { children: (close: () => void, choose: (what: string) => void) => ReactNode }) {
  const sheet = useRef<BottomSheetHandle>(null);
  const [chosen, setChosen] = useState('');
  const close = () => sheet.current?.dismiss();
  // Keeps the answer before closing, and it outlives the sheet because the state belongs to this
  // wrapper. Closing alone leaves the last answer standing.
  const choose = (what: string) => {
    setChosen(what);
    close();
  };
  return (
    <View style={{ padding: 24 }}>
      <NextButton isAlone isActive text="사진 찾기" onPress={() => sheet.current?.present()} />
      <Text>{`답: ${chosen}`}</Text>
      <BottomSheet ref={sheet}>{children(close, choose)}</BottomSheet>
    </View>
  );
}

interface FoundProps {
  name: string;
  close: () => void;
  choose: (what: string) => void;
}

function Found({ name, close, choose }: FoundProps) {
  // Null means that the search is still running; an empty list means that it ended without a find.
  const [candidates, setCandidates] = useState<MenuImageCandidate[] | null>(null);
  // `void` drops the promise, since React would take whatever an effect returns for its cleanup.
  useEffect(() => void searchMenuItemImageCandidates(name).then(({ items }) => setCandidates(items)), [name]);
  return (
    <EventAdd0KioskImageCandidatePicker
      itemName={name}
      candidates={candidates ?? undefined}
      loading={!candidates}
      onSelect={({ provider }) => choose(provider)}
      onCamera={() => choose('camera')}
      onClose={close}
    />
  );
}

function NothingFound({ close, choose }: Omit<FoundProps, 'name'>) {
  const [isKnown, setIsKnown] = useState(false);
  // React runs the effects of a child before those of its parent, so the picker has already
  // mounted when the context is registered. It is kept loading until then.
  useEffect(() => {
    registerMenuImageSearchContext({ merchantContext: RESTAURANT });
    setIsKnown(true);
  }, []);
  return (
    <EventAdd0KioskImageCandidatePicker
      itemName="수제 청포묵"
      loading={!isKnown}
      onSelect={({ provider }) => choose(provider)}
      onCamera={() => choose('camera')}
      onClose={close}
    />
  );
}

/**
 * The chosen address is cut to 14 characters, enough for a beginning such as `data:image/svg`, so
 * that a whole drawing isn't printed as the answer.
 */
function Made({ name, close, choose }: FoundProps) {
  const [variants, setVariants] = useState<string[] | null>(null);
  useEffect(() => {
    // Asking for new pictures sets the variants back to null, which brings this effect round
    // again. When they arrive it runs once more and does nothing, so the two don't chase each
    // other.
    if (!variants) void generateMenuItemImageVariants(name).then(setVariants);
  }, [name, variants]);
  return (
    <EventAdd0KioskAiVariantPickerModal
      itemName={name}
      variants={variants ?? []}
      loading={!variants}
      onSelect={(address) => choose(address.slice(0, 14))}
      onRegenerate={() => setVariants(null)}
      onClose={close}
    />
  );
}

export const menuPictures: Record<string, () => ReactNode> = {
  dishes: Drawings,
  // The name is fixed here, and `Asked` supplies the rest by calling its child as a function.
  foundPhotos: () => <Asked>{(close, choose) => <Found name="김치찌개" close={close} choose={choose} />}</Asked>,
  noPhotos: () => <Asked>{(close, choose) => <NothingFound close={close} choose={choose} />}</Asked>,
  madePictures: () => <Asked>{(close, choose) => <Made name="김치찌개" close={close} choose={choose} />}</Asked>,
};
