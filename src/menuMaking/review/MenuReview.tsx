import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { approvesKiosks } from '@/core/config/abilities';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { FloatingFooter } from '@/eventForm/components/FloatingFooter';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import type { KioskReview } from '@/kiosk/kioskReview';
import { pickMenuBoardImageUri } from '@/menu/menuPhotos';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { CancelCross } from '@/ui/workflow/CancelCross';
import { menuStyles } from '../menuStyles';
import { IntakeFrame } from '../photos/IntakeFrame';
import { askForPhotoUse } from './askForPhotoUse';
import { EditBySentence } from './EditBySentence';
import { HiddenItems } from './HiddenItems';
import { IndustryCard } from './IndustryCard';
import { ItemSheet } from './ItemSheet';
import { KeepButton } from './KeepButton';
import type { OpenReview } from './keepReview';
import { MenuPreview } from './MenuPreview';
import type { MenuTask } from './menuTask';
import { keepIndustry, type Merchant, shopUnderReview } from './merchant';
import { ReadyChecklist } from './ReadyChecklist';
import { approvalHint } from './reviewedMenu';
import { reviewTextsOf } from './reviewTexts';
import { UnreadPhotos } from './UnreadPhotos';
import { useItemSheets } from './useItemSheets';
import { useMenuActions } from './useMenuActions';
import { usePhotoReading } from './usePhotoReading';

interface MenuReviewProps {
  task: MenuTask;
  params: EventAddRouteParams;
  menu: OpenReview;
  review: KioskReview;
  merchant: Merchant;
  /** What the menu was read from, as far as it is there. */
  photos: string[];
  isSaved: boolean;
  keep: () => Promise<void>;
  onLeave: () => void;
  onOtherPhotos: () => void;
}

/** The menu, which its owner puts right and approves. */
export function MenuReview(props: MenuReviewProps) {
  const { task, isSaved, keep, onLeave } = props;
  const { change } = props.menu;
  const shop = shopUnderReview(props.review, props.merchant);
  const { merchant, industryKey, review } = shop;
  const sheets = useItemSheets();
  const photoReading = usePhotoReading({ ...props, change });
  const isReading = photoReading.reading !== null;
  const work = { ...props, isReading };
  const { photos, approve, progress, findPhotos, add, showAgain, ask } = useMenuActions(work, shop, sheets);
  const items = review.editableMenuItems;
  const isSaving = progress !== null;
  const missing = approvalHint(review);
  const isReady = missing === '';
  const texts = reviewTextsOf(task, items.length === 0);
  const isForEvent = task.purpose === 'event';
  const isOfPhotos = task.source.kind === 'photos';

  const { open } = sheets;
  const opened = open?.is === 'new' ? open.item : items.find(({ id }) => id === open?.id);
  const isGone = open !== null && !opened;
  useEffect(() => {
    // Back on the menu, the dish would open its sheet again.
    if (isGone) sheets.forget(open);
  }, [isGone]);
  const edit = (item: KioskMenuItem) => sheets.show({ is: 'edit', id: item.id });
  const bringPhotos = async () => {
    const use = await askForPhotoUse(task, items.length);
    if (use === 'further') await photoReading.read(await pickMenuBoardImageUri());
    if (use === 'anew') props.onOtherPhotos();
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
            refusal={progress ?? (isReading ? '사진을 다 읽으면 저장할 수 있어요' : missing)}
            isNextActive={isReady && !isSaving && !isReading}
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
          <UnreadPhotos {...{ review, photoReading }} photos={props.photos} />
          {items.length > 0 && (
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
              made={texts.made}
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
            <LineButton isAccent text="틀린 내용만 고치기" onPress={() => items[0] && edit(items[0])} />
          )}
          <LineButton isAccent text="+ 메뉴 수동 추가" onPress={add} />
          <LineButton
            isAccent
            disabled={isReading}
            text={
              photoReading.reading === 'further'
                ? '사진을 읽고 있어요…'
                : isOfPhotos
                  ? '메뉴판 사진 다시 올리기'
                  : '메뉴판 사진 올리기'
            }
            onPress={() => void bringPhotos()}
          />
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
          onOtherPhotos={isOfPhotos ? () => void bringPhotos() : undefined}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ body: { gap: 16 }, busy: { opacity: 0.5 } });
