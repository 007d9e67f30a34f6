import { pageStyles } from '@/eventForm/styles/pageStyles';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { type CompanyCheck, TEXTS_CORRECTED } from './companyCopy';

interface CompanyCheckLineProps {
  outcome?: CompanyCheck;
  onRetry: () => void;
}

/** What came of comparing the texts with the company's order board, where there is anything to say. */
export function CompanyCheckLine({ outcome, onRetry }: CompanyCheckLineProps) {
  if (outcome === 'corrected') {
    return (
      <Text role="status" aria-live="polite" style={[pageStyles.infoBox, pageStyles.infoText]}>
        {TEXTS_CORRECTED}
      </Text>
    );
  }
  if (outcome !== 'failed') return null;
  return (
    <HighlightPressable style={pageStyles.infoBox} opacity={0.7} accessibilityLabel="다시 시도" onPress={onRetry}>
      <Text role="status" aria-live="polite" style={pageStyles.infoText}>
        소유 주문판 내용을 확인하지 못했어요. 내용 확인은 잠시 보류해 주세요.
      </Text>
      <Text style={[pageStyles.infoText, { textDecorationLine: 'underline' }]}>다시 시도</Text>
    </HighlightPressable>
  );
}
