import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface FormFlowLayoutMetrics {
  isTablet: boolean;
  /** Of the column that holds every field and button. */
  contentWidth: number;
  titleFontSize: number;
  descFontSize: number;
}

export function getFormFlowLayoutMetrics(windowWidth: number): FormFlowLayoutMetrics {
  const isTablet = windowWidth >= QUILLORA_TOKENS.layout.tablet;
  return {
    isTablet,
    contentWidth: Math.min(windowWidth - 48, isTablet ? 520 : 420),
    titleFontSize: isTablet ? 38 : 34,
    descFontSize: isTablet ? 19 : 17,
  };
}
