/*
 * Loads the company's board for the draft in the route params and lists its products beside the
 * state of the application. Two independent conditions meet here: the board must have been loaded,
 * and the preview marks must say that this very content was watched and its quiz passed. Only then
 * does the footer button open the sheet with the question, and its answer sends the member to
 * `EventAdd9` with params that submit at once. The way back goes to `EventPage` with params that
 * switch this submission off.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { useAnswer } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readRows, readText, textOf } from '@/core/values/read';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { isComputerFirm } from '@/event/isComputerFirm';
import { readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import { CompanyProductPhoto } from '@/kiosk/customer/CompanyProductPhoto';
import { OrderboardMarketExit } from '@/kiosk/customer/OrderboardMarketExit';
import { PageHeader } from '@/kiosk/PageHeader';
import { collectEventAddPreviewPayloadFromAtoms } from '@/registration/preview/previewData';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { WideButton } from '@/ui/controls/WideButton';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { loadCompanySource } from '../media/loadCompanyProduct';
import { ApplicationQuestion } from './ApplicationQuestion';
import { finalEventApplicationParams, rewardKioskBackParams } from './companyApplication';
import { participationPreviewComplete } from './previewMarks';

/**
 * Used only when the board's domain belongs to the computer firm; any other domain, or none, gets
 * the neutral wording below.
 */
const FIRM = {
  title: 'DI zav · 나에게 맞는 PC',
  text: '원하는 용도부터 알려주세요.\n맞춤 조립 PC와 OEM·ODM 제작을 상담하고, 구성과 견적을 확인한 뒤 결정하세요.',
};
const COMPANY = {
  title: '연결된 회사의 상품 소개',
  text: '상품 내용을 확인하고 회사와 상담한 뒤 구매를 결정하세요.',
};

/** Null when it can't be proved that these are the company's products. */
async function findBoard(sourceDraftId: SourceDraftId | undefined): Promise<Row | null> {
  try {
    // The `await` stands inside the `try`, so a rejected load ends in the `catch` too. Without a
    // draft id nothing is asked and the answer is null as well.
    return sourceDraftId ? (await loadCompanySource(sourceDraftId)).board : null;
  } catch (error) {
    console.warn('[COMPANY_REWARD_KIOSK]', messageOf(error));
    // A failure becomes null, which the screen tells apart from undefined, the state of still
    // asking.
    return null;
  }
}

function footerText(isPreviewed: boolean, hasBoard: boolean): string {
  // The preview is checked first, so when both conditions are unmet the text speaks of the
  // preview. Once it is complete, the board decides between the other two.
  if (!isPreviewed) return '미디어 시청과 정답 확인을 마치면 신청할 수 있어요.';
  return hasBoard ? '미리보기를 마쳤어요. 등록을 신청하세요.' : '회사 주문판이 확인되면 신청할 수 있어요.';
}

const addressOf = (domain: string) => (domain.includes('://') ? domain : `https://${domain}`);

/** The last look at a company promotion: all its products as members will see them, and the application. */
export default function CompanyRewardKiosk({ route }: ScreenProps<'CompanyRewardKiosk'>) {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  // From 600 points on, the products stand two in a row with the photo above the texts; below
  // that, each fills a row with a small photo at its side.
  const isWide = useWindowDimensions().width >= 600;
  const question = useRef<BottomSheetHandle>(null);
  const params = readEventAddParams(route.params);
  const { sourceDraftId } = params;
  // The board has three states: undefined while it is being looked for, null when it could not be
  // proved, and the row itself. The key follows the draft id, with `none` standing in for an empty
  // one.
  const [board, askAgain] = useAnswer(textOf(sourceDraftId) || 'none', () => findBoard(sourceDraftId));
  // The sheet below reads `products.length` even while there is no board, so this has to be a list
  // in every state.
  const products = readRows(board, 'menus');
  const domain = readText(board, 'sourceDomain');
  const { title, text } = domain && isComputerFirm(addressOf(domain)) ? FIRM : COMPANY;

  // Collected once per render and used twice: for the key of the preview mark, and as the record
  // that `EventPage` gets on the way back.
  const previewData = collectEventAddPreviewPayloadFromAtoms();
  // The mark is found only if the member, draft, shown texts and asset keys, in their order, equal
  // those at the time of the preview. If the title changes from A to B afterwards, the key differs
  // and the preview counts as not done. The values must therefore be put together just as
  // `companyPart` does when it sets the marks.
  const isPreviewed = participationPreviewComplete({
    ownerId: readAtom(idState),
    sourceDraftId,
    input: previewData,
    assetKeys: readForm().images.map(({ assetKey }) => assetKey),
  });
  // Undefined and null both count as no board, so the button stays off while loading and after a
  // failure.
  const canApply = Boolean(board) && isPreviewed;
  const apply = () => {
    question.current?.dismiss();
    // `finalEventApplicationParams` throws unless both flags are true. They can be written out
    // here because the sheet is opened only by the button that `canApply` enables, and `apply`
    // runs only from the question in that sheet. Whoever opens the sheet from elsewhere must
    // establish both conditions first.
    navigation.popTo('EventAdd9', finalEventApplicationParams(params, { confirmed: true, sourceVerified: true }));
  };

  // The retry button needs a null board and a draft id, since without an id another try would give
  // null again. The footer stands outside the scroll view, so the application stays in reach
  // however long the list is; its bottom padding is the larger of the device inset and the normal
  // spacing.
  return (
    <View style={styles.page}>
      <PageHeader title="주문판 미리보기" leaveLabel="뒤로 가기" onLeave={navigation.leave} />
      <OrderboardMarketExit generalEvent />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <Text style={styles.eyebrow}>회사 홍보 · 주문판 미리보기</Text>
          <Text accessibilityRole="header" style={styles.heading}>
            {title}
          </Text>
          <Text style={styles.text}>{text}</Text>
          <Text style={styles.note}>가격은 구성·수량 확인 후 견적 안내 · 행사 할인 판매가가 아닙니다.</Text>
        </View>
        {!board && (
          <Text role="status" style={styles.text}>
            {board === undefined
              ? '연결된 회사 상품을 확인하고 있어요.'
              : '회사 주문판을 확인하지 못했어요. 다른 상품이나 임의 가격은 표시하지 않아요.'}
          </Text>
        )}
        {board === null && textOf(sourceDraftId) !== '' && <RetryButton onPress={askAgain} />}
        {board && (
          <>
            <View>
              <Text accessibilityRole="header" style={styles.title}>{`전체 메뉴 ${products.length}개`}</Text>
              <Text style={styles.text}>아래로 내려 모든 제품을 확인하세요. 대표 제품만 표시하는 화면이 아닙니다.</Text>
            </View>
            <View style={styles.products}>
              {products.map((product) => (
                <Product key={textOf(product.id)} product={product} isWide={isWide} />
              ))}
            </View>
            {domain !== '' && <Text style={styles.note}>{`제품 정보 출처: ${domain}`}</Text>}
          </>
        )}
        <Text style={styles.note}>미리보기에서는 주문·결제·실제 적립이 진행되지 않아요.</Text>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(bottom, spacing.md) }]}>
        <Text style={styles.state}>{footerText(isPreviewed, Boolean(board))}</Text>
        <WideButton
          isRound
          text="이벤트 등록 신청"
          disabled={!canApply}
          testID="step11-open-application"
          onPress={() => question.current?.present()}
        />
        <HighlightPressable
          accessibilityLabel="10단계 상세 확인으로 돌아가기"
          opacity={0.6}
          style={styles.link}
          onPress={() => navigation.replace('EventPage', { ...rewardKioskBackParams(params), previewData })}
        >
          <Text style={styles.linkText}>이전 · 10단계 상세 확인</Text>
        </HighlightPressable>
      </View>
      <BottomSheet ref={question}>
        <ApplicationQuestion
          title={readForm().title || '작성한 회사 홍보 이벤트'}
          productCount={products.length}
          onApply={apply}
          onClose={() => question.current?.dismiss()}
        />
      </BottomSheet>
    </View>
  );
}

/**
 * Shows a fixed line about a quote where a price might be expected, and reads no price from the
 * row. `styles.texts` applies only to the narrow layout, where the texts share a row with the
 * photo: `flex: 1` with `minWidth: 0` lets long names wrap instead of pushing past the edge.
 */
function Product({ product, isWide }: { product: Row; isWide: boolean }) {
  const name = readText(product, 'name');
  const description = readText(product, 'description');
  return (
    <View style={[styles.product, isWide && styles.half]}>
      <CompanyProductPhoto
        address={readText(product, 'imageUrl')}
        label={`${name} 상품 사진`}
        style={isWide ? styles.widePhoto : styles.photo}
      />
      <View style={!isWide && styles.texts}>
        <Text style={styles.name}>{name}</Text>
        {description !== '' && (
          <Text numberOfLines={3} style={styles.text}>
            {description}
          </Text>
        )}
        <Text style={styles.state}>구성 확인 후 견적 상담</Text>
      </View>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * Two halves of 48% leave 4% between them, which `space-between` turns into the gap. Of three
 * products the last stands alone at the left.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { ...pageColumn, gap: spacing.lg, paddingVertical: spacing.lg },
  card: { gap: spacing.sm, padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.background },
  eyebrow: { fontSize: 13, lineHeight: 19, fontWeight: '800', color: colors.accent },
  heading: { fontSize: 24, lineHeight: 33, fontWeight: '800', color: colors.ink },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  note: { fontSize: 13, lineHeight: 20, color: colors.muted },
  products: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing.md },
  product: {
    flexDirection: 'row',
    gap: spacing.md,
    width: '100%',
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
  },
  half: { flexDirection: 'column', width: '48%' },
  photo: { width: 88, height: 88, borderRadius: 14 },
  widePhoto: { width: '100%', height: 144, borderRadius: 14 },
  texts: { flex: 1, minWidth: 0 },
  name: { fontSize: 17, lineHeight: 24, fontWeight: '700', color: colors.ink },
  state: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.ink },
  footer: {
    ...pageColumn,
    gap: spacing.sm,
    paddingTop: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  link: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  linkText: { fontSize: 15, fontWeight: '700', textDecorationLine: 'underline', color: colors.secondary },
});
