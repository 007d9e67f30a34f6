/*
 * Shows the steps that deal with a shop's menu: confirming its industry, checking the packages
 * read from a picture, and opening the studio for one dish. The input of the first two is computed
 * once, when the module loads, by the app's own classifier and parser. Each page keeps the outcome
 * in its state and prints it below the control.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { classifyIndustryWeighted } from '@/menu/industry/classifyIndustry';
import { EventAdd0IndustryConfirmStep } from '@/menu/industry/EventAdd0IndustryConfirmStep';
import { parseSalesAsset } from '@/menu/parseSalesAsset';
import AiMenuStudioActionSheet from '@/menu/studio/AiMenuStudioActionSheet';
import type { StudioResult } from '@/menu/studio/studioResult';
import AssetPackageReview from '@/menu/waiting/AssetPackageReview';
import { NextButton } from '@/ui/controls/BottomButtons';
import { Text } from '@/ui/controls/Text';

/**
 * Every clue, from registration to dish names, points to a café, so the step opens with a
 * consistent suggestion.
 */
const CLASSIFIED = classifyIndustryWeighted({
  bizRegType: '음식점업',
  bizRegItem: '커피전문점, 제과점',
  menuBoardText: '아메리카노 4,500원 카페라떼 5,000원 치즈케이크 7,000원',
  homepageText: 'cafe dessert',
  storeName: '한빛커피',
  menuNames: ['아메리카노', '카페라떼', '치즈케이크'],
});

/**
 * Selection and confirmation are held apart: choosing a key changes only the selection, and the
 * line below follows `onConfirm`.
 */
function Industry() {
  const [selectedKey, setSelectedKey] = useState('');
  const [confirmed, setConfirmed] = useState('');
  return (
    <View style={{ gap: 16, padding: 16 }}>
      <EventAdd0IndustryConfirmStep
        classification={CLASSIFIED}
        selectedKey={selectedKey}
        onSelectKey={setSelectedKey}
        onConfirm={setConfirmed}
      />
      <Text>확정: {confirmed}</Text>
    </View>
  );
}

/**
 * Uneven on purpose of coverage: the first package has a price and two limits, the second no
 * price, only a recommendation and one limit.
 */
const PACKAGES = parseSalesAsset('패키지 선택\n스타터 1,000원 최대 10회 조건 충족 시 최대 3회\n베이직 추천\n최대 50회');

/**
 * Saving does nothing here. Continuing lists name and price of each package, and asking for
 * another picture puts a fixed text in the same place.
 */
function Packages() {
  const [told, setTold] = useState('');
  return (
    <>
      <AssetPackageReview
        assets={[{ packageDraft: PACKAGES }]}
        persistDraft={async () => {}}
        onContinue={async ({ incentivePackages }) =>
          setTold(incentivePackages.map(({ name, displayPrice }) => `${name} ${displayPrice}`).join(', '))
        }
        onReselect={() => setTold('다른 사진')}
      />
      <Text>{told}</Text>
    </>
  );
}

const LATTE = {
  name: '바닐라라떼',
  price: 15000,
  menuFeature: '매일 아침 볶은 원두로 내려요',
  promotionType: 'buy1_get1',
};

function Studio() {
  const [isOpen, setIsOpen] = useState(false);
  // Printed as JSON, so the page reads `null` until the studio hands over a result.
  const [result, setResult] = useState<StudioResult | null>(null);
  return (
    <View style={{ gap: 16, padding: 16 }}>
      <NextButton isAlone isActive text="사진 추가" onPress={() => setIsOpen(true)} />
      <Text testID="result">{JSON.stringify(result)}</Text>
      <AiMenuStudioActionSheet
        visible={isOpen}
        menuItem={LATTE}
        storeName="한빛커피"
        onClose={() => setIsOpen(false)}
        onImageResult={setResult}
      />
    </View>
  );
}

export const menu = { industry: Industry, packages: Packages, studio: Studio };
