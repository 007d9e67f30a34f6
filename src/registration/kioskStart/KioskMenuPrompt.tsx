/*
 * Explains which photos can be read into a kiosk menu, and offers the camera and the gallery as
 * ways to bring them. It keeps no state and picks nothing itself: each button calls the callback
 * its parent gave, and what follows is the parent's work. The caution warns that a business
 * registration certificate has no menu or prices to read.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { pageStyles } from '../styles/pageStyles';
import { startStyles } from './startStyles';

/**
 * Both are required, as both buttons are shown in every case.
 */
interface KioskMenuPromptProps {
  onTakePhoto: () => void;
  onGalleryUpload: () => void;
}

/** Asks for photos of the menu board, from which the kiosk's menu is read. */
export function KioskMenuPrompt({ onTakePhoto, onGalleryUpload }: KioskMenuPromptProps) {
  return (
    <View style={[pageStyles.card, styles.prompt]}>
      <Text style={pageStyles.cardTitle}>키오스크 메뉴판 사진을 올려주세요</Text>
      <Text style={pageStyles.cardSubtitle}>
        사진을 올리면 AI OCR이 메뉴·상품·서비스명과 가격을 읽어 키오스크 판매판 초안을 만들어 드립니다.
      </Text>
      <Text style={pageStyles.hint}>
        추천 자료: 메뉴판 · 메뉴별 가격표 · 메뉴 정보와 가격이 있는 홍보 전단 · 메뉴별 가격이 표시된 POS 영수증 · 메뉴별
        가격이 소개된 홈페이지 화면
      </Text>
      <View style={startStyles.caution}>
        <Text style={startStyles.cautionText}>
          사업자등록증은 광고주 등록에는 도움이 되지만, 메뉴와 가격이 없어 키오스크 상품을 만들 수 없습니다.
        </Text>
      </View>
      <HighlightPressable style={startStyles.filled} opacity={0.9} onPress={onTakePhoto}>
        <Text style={startStyles.filledText}>메뉴판 사진 찍어 올리기</Text>
      </HighlightPressable>
      <Text style={startStyles.note}>메뉴명과 가격이 선명하게 보이도록 촬영해 주세요</Text>
      <Text style={[pageStyles.fieldLabel, styles.gallery]}>저장된 메뉴판 사진이 있나요?</Text>
      <HighlightPressable style={startStyles.outlined} opacity={0.7} onPress={onGalleryUpload}>
        <Text style={startStyles.outlinedText}>갤러리에서 메뉴판 사진 선택</Text>
      </HighlightPressable>
      <Text style={startStyles.note}>이미 촬영한 자료를 업로드합니다</Text>
    </View>
  );
}

/**
 * The gallery style comes after the shared label style in its array, so its margins win over those
 * of the label.
 */
const styles = StyleSheet.create({ prompt: { gap: 8 }, gallery: { marginTop: 12, marginBottom: 0 } });
