import { StyleSheet, View } from 'react-native';
import { approvesKiosks, managesKiosks } from '@/core/config/abilities';
import { getIndustryCategoryDef } from '@/core/industries/industryCategories';
import { useAnswer } from '@/core/loading';
import { tell } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { FloatingFooter } from '@/eventForm/components/FloatingFooter';
import { readEventAddParams } from '@/eventForm/routeParams';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import type { KioskReview } from '@/kiosk/kioskReview';
import { openKioskEvent } from '@/kiosk/management/beginKioskEvent';
import { knownKioskMenu, loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { CancelCross } from '@/ui/workflow/CancelCross';
import { menuStyles } from '../menuStyles';
import { IntakeFrame } from '../photos/IntakeFrame';
import { runAiEditCommand } from './changeBySentence';
import { EditBySentence } from './EditBySentence';
import { goOnWithMenu } from './goOnWithMenu';
import { HiddenItems } from './HiddenItems';
import { IndustryCard } from './IndustryCard';
import { ItemSheet } from './ItemSheet';
import { KeepButton } from './KeepButton';
import { keepAsOwn } from './keepAsOwn';
import { MenuPreview } from './MenuPreview';
import type { MenuTask } from './menuTask';
import { findMerchant, imageContextOf, keepIndustry, knownBy, withIndustry } from './merchant';
import { ReadyChecklist } from './ReadyChecklist';
import { renewMiniHome } from './renewMiniHome';
import { approvalHint, isKioskApprovalReady, newMenuItem, withChanges, withShown } from './reviewedMenu';
import { reviewTextsOf } from './reviewTexts';
import { UnreadPhotos } from './UnreadPhotos';
import { useApproval } from './useApproval';
import { useItemPhotos } from './useItemPhotos';
import { useItemSheets } from './useItemSheets';
import { usePhotoRepair } from './usePhotoRepair';

interface MenuReviewProps {
  task: MenuTask;
  params: EventAddRouteParams;
  review: KioskReview;
  /** What the menu was read from, as far as it is there. */
  photos: string[];
  isSaved: boolean;
  keep: () => Promise<void>;
  change: (next: (review: KioskReview) => KioskReview) => void;
  onLeave: () => void;
  onOtherPhotos: () => void;
}

/** The menu, which its owner puts right and approves. */
export function MenuReview(props: MenuReviewProps) {
  const { task, params, isSaved, keep, change, onLeave, onOtherPhotos } = props;
  const navigation = useNavigation();
  const findShop = () => findMerchant(props.review.kioskJson);
  const [found] = useAnswer('merchant', findShop);
  // A new menu doesn't bring along what another phone knows of the shop.
  const [kiosk = null] = useAnswer(props.review.kioskJson ? null : 'kiosk', loadOwnedKioskMenu);
  /** The trade that the owner has named, or approved before. */
  const industryKey = props.review.confirmedIndustryKey || (found ? knownBy(found, kiosk).industryKey : '');
  const merchant = found ? { ...found, industryKey } : null;
  const review = merchant ? withIndustry(props.review, merchant) : props.review;
  const sheets = useItemSheets();
  const items = review.editableMenuItems;
  const imageContext = async () => imageContextOf({ ...(await findShop()), industryKey }, review);
  const photos = useItemPhotos(change, imageContext);
  const repaired = usePhotoRepair(review, change, imageContext);
  const { approve, progress } = useApproval({
    ...{ review, change, imageContext, repaired },
    draftId: params.draftId,
    onApproved: async (approved, startsEvent) => {
      await keepAsOwn(task.runKey, approved);
      // The answer to an approval says little of the shop itself.
      const owner = await findMerchant({ ...knownKioskMenu(), ...approved.kioskJson });
      // Its page may be what they come back to.
      await renewMiniHome(approved, owner);
      // Who has left meanwhile isn't called back: the menu is saved all the same.
      if (!navigation.isFocused()) return true;
      if (startsEvent && task.purpose === 'shop') return openKioskEvent(navigation);
      const given = task.purpose === 'event' ? readEventAddParams(params) : params;
      goOnWithMenu(navigation, task, given, { review: approved, merchant: owner });
      return true;
    },
  });
  const isSaving = progress !== null;
  const isReady = isKioskApprovalReady(review);
  const texts = reviewTextsOf(task, items.length === 0);
  const isForEvent = task.purpose === 'event';

  const { open } = sheets;
  const opened = open?.is === 'new' ? open.item : items.find(({ id }) => id === open?.id);
  const edit = (item: KioskMenuItem) => sheets.show({ is: 'edit', id: item.id });
  const add = () => {
    if (items.length < MAX_MENU_ITEMS) return sheets.show({ is: 'new', item: newMenuItem() });
    void tell('메뉴 추가 제한', `메뉴는 최대 ${MAX_MENU_ITEMS}개까지 등록할 수 있습니다.`);
  };
  const showAgain = ({ id, unitPrice }: KioskMenuItem) => {
    change((now) => withShown(now, id));
    if (unitPrice === null) sheets.show({ is: 'edit', id, field: 'price' });
  };
  const findPhotos = async (item: KioskMenuItem) => {
    if (!item.name.trim()) return tell('메뉴명 확인', '메뉴명을 먼저 입력하면 어울리는 사진을 찾을 수 있어요.');
    sheets.show({ is: 'candidates', id: item.id, candidates: null });
    sheets.showFound(item.id, await photos.findPhotos(item));
  };
  const ask = async (sentence: string) => {
    if (isSaving) return { ok: false, message: '저장이 끝난 뒤 다시 말씀해 주세요.' };
    return runAiEditCommand(sentence, review, {
      startEvent: task.purpose === 'shop' && !managesKiosks ? null : () => approve({ startsEvent: true }),
      findPhotos: (item) => void findPhotos(item),
      change: (id, changes) => change((now) => withChanges(now, id, changes)),
      about: async () => ({
        category: getIndustryCategoryDef(review.confirmedIndustryKey)?.label ?? '',
        storeName: (await findShop()).storeName,
      }),
    });
  };

  return (
    <>
      <IntakeFrame
        title={texts.header}
        step={task.purpose === 'shop' ? null : isReady ? 4 : 3}
        onCancel={isForEvent ? onLeave : undefined}
        leftSlot={<CancelCross label="닫기" onPress={onLeave} />}
        rightSlot={<KeepButton isSaved={isSaved} onKeep={keep} />}
        footer={
          <FloatingFooter
            onBack={onLeave}
            onNext={() => void approve()}
            refusal={progress ?? approvalHint(review)}
            isNextActive={isReady && items.length > 0 && !isSaving}
            nextText={isSaving ? '저장 중…' : texts.next}
          />
        }
      >
        <View
          aria-busy={isSaving}
          pointerEvents={isSaving ? 'none' : 'auto'}
          style={[styles.body, isSaving && styles.busy]}
        >
          <View>
            <Text role="heading" style={pageStyles.pageTitle}>
              {texts.title}
            </Text>
            <Text style={pageStyles.cardSubtitle}>{texts.text}</Text>
          </View>
          <UnreadPhotos review={review} photos={props.photos} change={change} />
          {merchant && items.length > 0 && (
            <IndustryCard
              merchant={merchant}
              review={review}
              isOwners={industryKey !== ''}
              onConfirm={(confirmedIndustryKey) => {
                change((now) => ({ ...now, confirmedIndustryKey }));
                void keepIndustry(confirmedIndustryKey);
              }}
            />
          )}
          {items.length > 0 && (
            <MenuPreview
              review={review}
              merchant={merchant}
              isMadeByAi={task.source.kind === 'photos' || task.source.kind === 'signup'}
              onEdit={(item, field) => sheets.show({ is: 'edit', id: item.id, field })}
              onChangePhoto={(item) => sheets.show({ is: 'photo', id: item.id })}
            />
          )}
          <HiddenItems review={review} onShow={showAgain} />
          {items.length > 0 && <EditBySentence onAsk={ask} />}
          {items.length > 0 && <ReadyChecklist review={review} />}
          {isForEvent && items.length > 0 && (
            <View style={pageStyles.card}>
              <Text style={pageStyles.cardSubtitle}>마지막 한 번만 확인하세요</Text>
              <Text style={pageStyles.cardTitle}>이 내용으로 키오스크를 바로 만들까요?</Text>
              <Text style={pageStyles.cardSubtitle}>
                {`승인하면 판매판을 저장하고 다음 ${approvesKiosks ? '확인' : '이벤트 등록'} 화면으로 자동 이동합니다.`}
              </Text>
              <Text style={pageStyles.hint}>틀린 내용이 있을 때만 아래 수정 메뉴를 이용하세요.</Text>
            </View>
          )}
          {items.length > 0 && isForEvent && !isReady && (
            <Text style={menuStyles.note}>업종, 메뉴 가격, 대표 메뉴를 확인하면 아래 승인 버튼이 켜집니다.</Text>
          )}
          {items[0] && isForEvent && (
            <HighlightPressable style={menuStyles.outlined} opacity={0.7} onPress={() => items[0] && edit(items[0])}>
              <Text style={menuStyles.outlinedText}>틀린 내용만 고치기</Text>
            </HighlightPressable>
          )}
          <HighlightPressable style={menuStyles.outlined} opacity={0.7} onPress={add}>
            <Text style={menuStyles.outlinedText}>+ 메뉴 수동 추가</Text>
          </HighlightPressable>
          <HighlightPressable style={menuStyles.outlined} opacity={0.7} onPress={onOtherPhotos}>
            <Text style={menuStyles.outlinedText}>
              {task.source.kind === 'photos' ? '메뉴판 사진 다시 올리기' : '메뉴판 사진 올리기'}
            </Text>
          </HighlightPressable>
        </View>
      </IntakeFrame>
      {open && opened && (
        <ItemSheet
          key={`${open.is === 'candidates' ? 'photo' : open.is} ${opened.id}`}
          {...{ open, change, photos }}
          item={opened}
          industryKey={review.confirmedIndustryKey || industryKey}
          onFindPhotos={() => void findPhotos(opened)}
          onClosed={() => sheets.forget(open)}
          onOtherPhotos={task.source.kind === 'photos' ? onOtherPhotos : undefined}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ body: { gap: 16 }, busy: { opacity: 0.5 } });
