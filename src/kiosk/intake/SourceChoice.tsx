/*
 * Offers the ways to start a board, each in a card with its own buttons, and puts the outcome of
 * an attempt where the merchant made it. It keeps no state: the typed address and the source last
 * tried come from the caller, and each action is reported back through a callback.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { IntakeButton } from './IntakeButton';
import type { SourceKind } from './intakeState';
import { siteAround } from './kioskIntakeSource';

interface SourceChoiceProps {
  address: string;
  /**
   * Decides where `outcome` appears: in the card of that source, or beneath all cards when this is
   * null. A further `SourceKind` needs a place here too, or its outcome would show nowhere.
   */
  tried: SourceKind | null;
  /** What came of that, or of something else. */
  outcome: ReactNode;
  /**
   * Called at each keystroke with the text as typed, spaces included. The caller has to pass it
   * back as `address`, or the field won't keep it.
   */
  onAddress: (address: string) => void;
  onCamera: () => void;
  onPhotos: () => void;
  /**
   * Takes no address: the caller reads the one it already holds.
   */
  onSite: () => void;
  onPdf: () => void;
}

/** The three things that an order board can be made from. */
export function SourceChoice(props: SourceChoiceProps) {
  const { address, tried, outcome, onAddress, onCamera, onPhotos, onSite, onPdf } = props;
  // Guards both ways of sending the address, the button and the keyboard's go key. The key needs
  // its own check, since disabling the button doesn't stop it. An address of spaces alone counts
  // as blank.
  const isBlank = address.trim() === '';
  // Worked out again on each render, so the note about reading just the first screen comes and
  // goes while the merchant types. An empty result means there is nothing to point out.
  const around = siteAround(address);
  return (
    <>
      <View>
        <Text role="heading" style={styles.heading}>
          하나만 골라 주세요
        </Text>
        <Text style={styles.text}>AI가 주문판 초안을 만들어요. 확인하고 고치면 돼요.</Text>
      </View>
      <Source title="1. 메뉴판 사진만 찍어 주세요" text="AI가 메뉴와 가격을 읽어 주문판을 만들어요.">
        <IntakeButton look="filled" text="메뉴판 사진 찍기" onPress={onCamera} />
        <IntakeButton text="저장된 메뉴판 사진 선택" onPress={onPhotos} />
        {tried === 'photos' && outcome}
      </Source>
      <Source title="2. 홈페이지 주소만 입력해 주세요" text="AI가 홈페이지의 상품을 읽어 주문판을 만들어요.">
        <TextInput
          accessibilityLabel="회사 홈페이지 주소"
          value={address}
          onChangeText={onAddress}
          onSubmitEditing={() => !isBlank && onSite()}
          placeholder="예: https://cafe.example.com"
          placeholderTextColor={colors.muted}
          inputMode="url"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="go"
          style={styles.field}
        />
        {around !== '' && (
          <Text aria-live="polite" style={styles.note}>
            {`${around}의 첫 화면만 읽어요. 내 가게가 그 안의 한 페이지라면 메뉴판 사진으로 만들어 주세요.`}
          </Text>
        )}
        <IntakeButton look="filled" text="이 홈페이지로 만들기" disabled={isBlank} onPress={onSite} />
        {tried === 'site' && outcome}
      </Source>
      <Source title="3. 전단지 파일만 올려 주세요" text="AI가 파일을 읽어 주문판이나 행사 초안을 만들어요.">
        <Text style={styles.note}>전단지·상품 소개서·메뉴판 파일을 골라 주세요. PDF 형식을 받을 수 있어요.</Text>
        <IntakeButton look="filled" text="전단지 파일 고르기" onPress={onPdf} />
        {tried === 'flyer' && outcome}
      </Source>
      <Text style={[styles.note, styles.footnote]}>확인하기 전에는 공개되지 않아요.</Text>
      {tried === null && outcome}
    </>
  );
}

/**
 * The frame that the sources share: title and explanation on top, then whatever fields, buttons
 * and outcome are passed in. An outcome that is false or null takes up no room.
 */
function Source({ title, text, children }: { title: string; text: string; children: ReactNode }) {
  return (
    <SurfaceCard style={styles.source}>
      <View>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.text}>{text}</Text>
      </View>
      {children}
    </SurfaceCard>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * `text` serves both the introduction and the cards, so a change to it shows in both.
 */
const styles = StyleSheet.create({
  heading: { fontSize: 22, lineHeight: 32, fontWeight: '800', color: colors.ink },
  source: { gap: spacing.md },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { marginTop: spacing.xs, fontSize: 15, lineHeight: 22, color: colors.secondary },
  field: {
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    fontSize: 16,
    color: colors.ink,
    backgroundColor: colors.surface,
  },
  note: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  footnote: { textAlign: 'center' },
});
